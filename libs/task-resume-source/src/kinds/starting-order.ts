/** How the tasks of a section stand when it is opened. */
export const startingOrder = (kind: string): string =>
  kind === 'lcm' ? 'priceBigger' : 'createdAsc';
