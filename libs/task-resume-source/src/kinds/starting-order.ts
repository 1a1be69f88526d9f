/** The order of a section's tasks until the user chooses another. */
export const startingOrder = (kind: string): string =>
  kind === 'lcm' ? 'priceBigger' : 'createdAsc';
