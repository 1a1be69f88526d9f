/** In px from the upper edge of the screen. */
export interface VerticalRange {
  top: number;
  bottom: number;
}

// `Snackbars.module.css` has the same three distances.
/** The space between the notices and what they stand on, in px. */
const GAP = 12;
/**
 * The distance of the notices from the lower edge and from the upper edge, in px, when nothing is in their way. The
 * upper distance leaves the "back" button free.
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
 * The height that the notices at the lower edge leave free below them, in px. Usually it is the height of what is
 * docked there: a dialog, or the buttons of a page. If the notices would then cover the field in use, they stand above
 * that field. If there is no room above it either, they cover what is docked. The `GAP` comes on top.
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
 * The height that the notices at the upper edge leave free above them, in px. Usually it is 0. If the notices would
 * cover the field in use, they stand below that field, as long as there is room. The `GAP` comes on top.
 */
export function getTopOffset(space: NoticeSpace): number {
  const { height, field } = space;
  if (!field || isClear({ top: MIN_TOP_DISTANCE, bottom: MIN_TOP_DISTANCE + height }, space))
    return 0;
  const top = field.bottom + GAP;
  return isClear({ top, bottom: top + height }, space) ? field.bottom : 0;
}
