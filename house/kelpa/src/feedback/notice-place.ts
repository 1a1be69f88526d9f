/** From where to where something reaches on the screen, in px from its upper edge. */
export interface Span {
  top: number;
  bottom: number;
}

/** Between notices and what they stand on, in px. */
const GAP = 12;
/**
 * How far they stay from the lower edge, and from the upper one with its "back" button, when nothing is in their way.
 */
const LOWEST = 28;
const HIGHEST = 60;

interface Room {
  /** The height of the screen that the keyboard leaves in sight. */
  seen: number;
  /** The height of all notices at this edge. */
  height: number;
  /** The field that is being typed into. */
  field?: Span;
}

const isClear = ({ top, bottom }: Span, { seen, field }: Room) =>
  top >= 0 && bottom <= seen && !(field && top < field.bottom && bottom > field.top);

/**
 * The height above the lower edge, in px, on which notices stand there. Usually they stand on what is docked there. If
 * they would cover the field in use, they stand on that field. If there is no room above the field either, they lie
 * over what is docked.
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

/**
 * How far down from the upper edge, in px, the notices there begin: below the field in use, but only if they would
 * cover it.
 */
export function reachAbove(room: Room): number {
  const { height, field } = room;
  if (!field || isClear({ top: HIGHEST, bottom: HIGHEST + height }, room)) return 0;
  const top = field.bottom + GAP;
  return isClear({ top, bottom: top + height }, room) ? field.bottom : 0;
}
