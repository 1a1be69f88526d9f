/** What a service has told of some stores. */
export interface AnsweredRows<Row> {
  rows: Row[];
  /** All that it was asked for: one without rows has nothing to tell. */
  stores: string[];
}

/** Of an earlier answer what belongs to these stores; nothing unless it tells of each of them. */
export function rowsThatFit<Row extends { store: string }>(
  { rows, stores: known }: Partial<AnsweredRows<Row>>,
  stores: string[],
): AnsweredRows<Row> | undefined {
  const told = new Set(known);
  if (!rows || !stores.every((store) => told.has(store))) return undefined;
  const wanted = new Set(stores);
  return { rows: rows.filter(({ store }) => wanted.has(store)), stores };
}
