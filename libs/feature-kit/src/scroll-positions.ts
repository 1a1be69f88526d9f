import type { VirtualItem } from '@tanstack/react-virtual';

/**
 * Coming back to a list leads to the rows that the user left. `VirtualList` keeps the place when a list leaves the
 * screen, and asks for it when the next list under the same history entry is rendered. That can be
 * - the same list on a page that is rendered again, after the way back: it starts at the place;
 * - another list on the same page, such as that of the next tab: it starts at the top;
 * - the same list on the same page, which was empty for a moment: the page has stayed where it was.
 */

interface ScrollPosition {
  /** How far the page was scrolled, in px. */
  offset: number;
  /** The heights of the rows rendered so far. */
  measured: VirtualItem[];
  /** Names what the list showed: its tab, search and order. */
  view: string;
  /** What scrolls. */
  page: HTMLElement;
}

/** The places by history entry, the oldest first. */
const positions = new Map<string, Omit<ScrollPosition, 'page'> & { page: WeakRef<HTMLElement> }>();
const MAX_POSITIONS = 30;

export function saveScrollPosition(entry: string, { page, ...place }: ScrollPosition): void {
  positions.delete(entry);
  positions.set(entry, { ...place, page: new WeakRef(page) });
  const oldest = positions.keys().next().value;
  if (positions.size > MAX_POSITIONS && oldest !== undefined) positions.delete(oldest);
}

/** Called once the list is back. */
export const deleteScrollPosition = (entry: string) => positions.delete(entry);

/** The place at which a list starts. Undefined if another view was left there, or if the page has stayed open. */
export function findScrollPosition(page: HTMLElement | null, entry: string, view: string) {
  const place = positions.get(entry);
  if (place?.view !== view) return undefined;
  return page && place.page.deref() === page ? undefined : place;
}

/** Whether the page has stayed open and has shown another view until now, such as that of the last tab. */
export function hasShownOtherView(page: HTMLElement, entry: string, view: string): boolean {
  const place = positions.get(entry);
  return place !== undefined && place.page.deref() === page && place.view !== view;
}
