/** Parts a list into lists of at most `maxLength` items. */
export function splitterList<Item>(arr: Item[], maxLength = 500): Item[][] {
  const slices: Item[][] = [];
  for (let i = 0; i < arr.length; i += maxLength) slices.push(arr.slice(i, i + maxLength));
  return slices;
}
