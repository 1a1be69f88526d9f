import type { VirtualItem } from '@tanstack/react-virtual';

interface Place {
  offset: number;
  /** The heights of the rows drawn so far. */
  measured: VirtualItem[];
  view: string;
  page: HTMLElement;
}

/** Where the user was in the list of each history entry. */
const places = new Map<string, Omit<Place, 'page'> & { page: WeakRef<HTMLElement> }>();
const MOST_KEPT = 30;

export function keepPlace(entry: string, { page, ...place }: Place): void {
  places.delete(entry);
  places.set(entry, { ...place, page: new WeakRef(page) });
  const oldest = places.keys().next().value;
  if (places.size > MOST_KEPT && oldest !== undefined) places.delete(oldest);
}

/** Once the list is back, no other one under the same entry, such as that of a dialog, is to start there. */
export const forgetPlace = (entry: string) => places.delete(entry);

/** A list that comes back to the page that is still open starts where the page is. Another view is read from the top. */
export function placeOn(page: HTMLElement | null, entry: string, view: string) {
  const place = places.get(entry);
  if (place?.view !== view) return undefined;
  return page && place.page.deref() === page ? undefined : place;
}

/** Whether the page, which is still open, has shown another list until now, such as that of the last tab. */
export function hasShownOther(page: HTMLElement, entry: string, view: string): boolean {
  const place = places.get(entry);
  return place !== undefined && place.page.deref() === page && place.view !== view;
}
