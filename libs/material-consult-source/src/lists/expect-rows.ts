interface Answer<Row> {
  /** Null when nothing answered. */
  status: number | null;
  data?: Row[];
  message: string;
}

/** The rows that a service answered; an empty body means none. Raises for a failure, which must not pass for that. */
export function expectRows<Row>({ status, data, message }: Answer<Row>): Row[] {
  if (status === null || status >= 400) throw new Error(message);
  if (data && !Array.isArray(data)) throw new TypeError('Not a list');
  return data || [];
}
