interface ListResponse<Row> {
  /** Null when no answer came. */
  status: number | null;
  data?: Row[];
  message: string;
}

/** An empty body means no rows. Raises for a failure. */
export function unwrapRows<Row>({ status, data, message }: ListResponse<Row>): Row[] {
  if (status === null || status >= 400) throw new Error(message);
  if (data && !Array.isArray(data)) throw new TypeError('Not a list');
  return data || [];
}
