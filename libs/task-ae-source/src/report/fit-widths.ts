/** The widths of columns. Each is as wide as it wants to be; if there isn't room for that, the widest get less. */
export function fitWidths(wanted: number[], room: number): number[] {
  let left = room;
  for (const [index, width] of [...wanted].sort((a, b) => a - b).entries()) {
    const share = left / (wanted.length - index);
    if (width > share) return wanted.map((wish) => Math.min(wish, share));
    left -= width;
  }
  return wanted;
}
