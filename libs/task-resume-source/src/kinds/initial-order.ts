/** The order of a section's tasks until the user chooses another. Price audits (`lcm`) begin with raised prices. */
export const initialOrder = (kind: string): string =>
  kind === 'lcm' ? 'priceBigger' : 'createdAsc';
