export type Options<Name extends string> = Record<Name, string[]>;

/** Adds the values in new rows to those on offer, sorted. `getValue` has a getter for each list. */
export function addOptions<Row, Name extends string>(
  known: Options<Name>,
  rows: Row[],
  getValue: Record<Name, (row: Row) => string | null | undefined>,
): Options<Name> {
  const names = Object.keys(getValue) as Name[];
  return Object.fromEntries(
    names.map((name) => {
      const found = rows.map(getValue[name]).filter(Boolean);
      return [name, [...new Set([...(known[name] ?? []), ...(found as string[])])].sort()];
    }),
  ) as Options<Name>;
}
