/** From where to where something reaches on the screen, in px from its upper edge. */
export interface Span {
  top: number;
  bottom: number;
}

/** The space between the notices and what they stand on, in px. */
const GAP = 12;
/**
 * The distance of the notices from the lower edge and from the upper edge, in px, when nothing is in their way. The
 * upper distance leaves the "back" button free.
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
 * The height that the notices at the lower edge leave free below them, in px. Usually it is the height of what is
 * docked there: a dialog, or the buttons of a page. If the notices would then cover the field in use, they stand above
 * that field. If there is no room above it either, they cover what is docked. The style sheet adds the `GAP`.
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
 * The height that the notices at the upper edge leave free above them, in px. Usually it is 0. If the notices would
 * cover the field in use, they stand below that field, as long as there is room. The style sheet adds the `GAP`.
 */
export function reachAbove(room: Room): number {
  const { height, field } = room;
  if (!field || isClear({ top: HIGHEST, bottom: HIGHEST + height }, room)) return 0;
  const top = field.bottom + GAP;
  return isClear({ top, bottom: top + height }, room) ? field.bottom : 0;
}
