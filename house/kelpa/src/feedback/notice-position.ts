/** In px from the upper edge of the screen. */
export interface VerticalRange {
  top: number;
  bottom: number;
}

// `Snackbars.module.css` has the same three distances.
/** Between the notices and what they stand on, in px. */
const GAP = 12;
/**
 * From the lower and the upper edge, in px, when nothing is in the way. The upper distance leaves the "back" button
 * free.
 */
const MIN_BOTTOM_DISTANCE = 28;
const MIN_TOP_DISTANCE = 60;

interface NoticeSpace {
  /** What the keyboard leaves of the screen. */
  visibleHeight: number;
  /** The height of all notices at this edge. */
  height: number;
  /** The field that is being typed into. */
  field?: VerticalRange;
}

const isClear = ({ top, bottom }: VerticalRange, { visibleHeight, field }: NoticeSpace) =>
  top >= 0 && bottom <= visibleHeight && !(field && top < field.bottom && bottom > field.top);

/**
 * The height that the notices at the lower edge leave free below them, in px, without the `GAP`. Usually it is that of
 * what is docked there: a dialog, or the buttons of a page. If the notices would then cover the field in use, they
 * stand above that field or, without room there, cover what is docked.
 */
export function getBottomOffset(docked: number, space: NoticeSpace): number {
  const { visibleHeight, height, field } = space;
  const offsets = [docked, ...(field ? [visibleHeight - field.top, 0] : [])];
  const clearOffset = offsets.find((offset) => {
    const bottom = visibleHeight - Math.max(MIN_BOTTOM_DISTANCE, GAP + offset);
    return isClear({ top: bottom - height, bottom }, space);
  });
  return clearOffset ?? docked;
}

/**
 * The same for the upper edge. Usually it is 0, but notices that would cover the field in use stand below that field,
 * if there is room.
 */
export function getTopOffset(space: NoticeSpace): number {
  const { height, field } = space;
  if (!field || isClear({ top: MIN_TOP_DISTANCE, bottom: MIN_TOP_DISTANCE + height }, space))
    return 0;
  const top = field.bottom + GAP;
  return isClear({ top, bottom: top + height }, space) ? field.bottom : 0;
}
