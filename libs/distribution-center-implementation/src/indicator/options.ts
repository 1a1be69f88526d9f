export type Options<Name extends string> = Record<Name, string[]>;

/** Adds the values in new rows to those that the filters offer, sorted. `read` gets a row's value for each list. */
export function addOptions<Row, Name extends string>(
  known: Options<Name>,
  rows: Row[],
  read: Record<Name, (row: Row) => string | null | undefined>,
): Options<Name> {
  const names = Object.keys(read) as Name[];
  return Object.fromEntries(
    names.map((name) => {
      const met = rows.map(read[name]).filter(Boolean);
      return [name, [...new Set([...(known[name] ?? []), ...(met as string[])])].sort()];
    }),
  ) as Options<Name>;
}
