export interface Span {
  top: number;
  bottom: number;
}

/** Between notices and what they stand on, in px. */
const GAP = 12;
/** Where they stand when nothing is in their way: above the lower edge, and below the way back. */
const LOWEST = 28;
const HIGHEST = 60;

interface Room {
  /** What can be seen of the screen. */
  seen: number;
  /** What the notices take. */
  height: number;
  /** The field that is being typed into. */
  field?: Span;
}

const isClear = ({ top, bottom }: Span, { seen, field }: Room) =>
  top >= 0 && bottom <= seen && !(field && top < field.bottom && bottom > field.top);

/**
 * How far up from the lower edge reaches what notices stand on: what is docked there or, where they'd cover the field in
 * use, that field. Where there is no room above it, either, they lie over what is docked.
 */
export function reachBelow(docked: number, room: Room): number {
  const { seen, height, field } = room;
  const reaches = [docked, ...(field ? [seen - field.top, 0] : [])];
  const fitting = reaches.find((reach) => {
    const bottom = seen - Math.max(LOWEST, GAP + reach);
    return isClear({ top: bottom - height, bottom }, room);
  });
  return fitting ?? docked;
}

/** How far down from the upper edge reaches what notices hang from there; nothing unless they'd cover the field in use. */
export function reachAbove(room: Room): number {
  const { height, field } = room;
  if (!field || isClear({ top: HIGHEST, bottom: HIGHEST + height }, room)) return 0;
  const top = field.bottom + GAP;
  return isClear({ top, bottom: top + height }, room) ? field.bottom : 0;
}
