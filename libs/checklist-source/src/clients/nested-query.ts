type Value =
  string | number | boolean | null | undefined | readonly Value[] | { [name: string]: Value };

/** As the checklist service reads records and lists: `filters[store]=B031&roles[]=…`. */
export function nestedQuery(values: { [name: string]: Value }): string {
  return Object.entries(values)
    .flatMap(([name, value]) => pairs(name, value))
    .join('&');
}

function pairs(name: string, value: Value): string[] {
  if (value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((item) => pairs(`${name}[]`, item));
  if (value === null || typeof value !== 'object') {
    return [`${encodeURIComponent(name)}=${encodeURIComponent(value ?? '')}`];
  }
  return Object.entries(value).flatMap(([member, inner]) => pairs(`${name}[${member}]`, inner));
}
