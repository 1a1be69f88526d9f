/** What a service has told about some stores. */
export interface AnsweredRows<Row> {
  rows: Row[];
  /** All stores that it was asked about. Those without rows have nothing to tell. */
  stores: string[];
}

/** The part of an earlier answer that is about these stores. Undefined unless the answer is about every one of them. */
export function rowsThatFit<Row extends { store: string }>(
  { rows, stores: known }: Partial<AnsweredRows<Row>>,
  stores: string[],
): AnsweredRows<Row> | undefined {
  const told = new Set(known);
  if (!rows || !stores.every((store) => told.has(store))) return undefined;
  const wanted = new Set(stores);
  return { rows: rows.filter(({ store }) => wanted.has(store)), stores };
}
