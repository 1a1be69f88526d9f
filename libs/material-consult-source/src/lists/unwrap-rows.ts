interface ListResponse<Row> {
  /** Null when no answer came. */
  status: number | null;
  data?: Row[];
  message: string;
}

/** The rows in a service's answer; an empty body means none. Raises for a failure, which isn't the same as no rows. */
export function unwrapRows<Row>({ status, data, message }: ListResponse<Row>): Row[] {
  if (status === null || status >= 400) throw new Error(message);
  if (data && !Array.isArray(data)) throw new TypeError('Not a list');
  return data || [];
}
