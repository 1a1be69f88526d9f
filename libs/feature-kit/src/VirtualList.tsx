import { useVirtualizer, type VirtualItem } from '@tanstack/react-virtual';
import { usePageElement } from '@team_tovi/kelpa';
import { type Key, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useLocation } from 'react-router-dom';
import styles from './VirtualList.module.css';

interface VirtualListProps<Item> {
  items: Item[];
  keyOf(item: Item): Key;
  /** What most rows measure in px; each is measured once it is drawn. */
  rowHeight: number;
  gap?: number;
  children(item: Item, index: number): ReactNode;
}

interface Place {
  offset: number;
  measured: VirtualItem[];
  page: WeakRef<HTMLElement>;
}

/** Where the user was in the list of each history entry: going back leads there again. */
const places = new Map<string, Place>();
const MOST_KEPT = 30;

function keepPlace(key: string, place: Place) {
  places.delete(key);
  places.set(key, place);
  const oldest = places.keys().next().value;
  if (places.size > MOST_KEPT && oldest !== undefined) places.delete(oldest);
}

/** Another list on the page that is still open, such as that of the next tab, starts where the page is. */
function placeOn(page: HTMLElement | null, key: string): Place | undefined {
  const place = places.get(key);
  return page && place?.page.deref() === page ? undefined : place;
}

/** Draws only the rows in sight, however many there are. The page scrolls, not the list. */
export function VirtualList<Item>(props: VirtualListProps<Item>) {
  const { items, keyOf, rowHeight, gap = 0, children } = props;
  const page = usePageElement();
  const list = useRef<HTMLUListElement>(null);
  const [top, setTop] = useState(0);
  const { key } = useLocation();
  const [place] = useState(() => placeOn(page, key));

  const rows = useVirtualizer({
    count: items.length,
    getScrollElement: () => page,
    getItemKey: (index) => keyOf(items[index] as Item),
    estimateSize: () => rowHeight,
    gap,
    overscan: 5,
    scrollMargin: top,
    initialOffset: place?.offset,
    initialMeasurementsCache: place?.measured,
  });

  useLayoutEffect(() => {
    if (!page || !list.current) return;
    const distance = list.current.getBoundingClientRect().top - page.getBoundingClientRect().top;
    setTop(distance + page.scrollTop);
  }, [page]);

  useLayoutEffect(() => {
    if (!page) return;
    return () =>
      keepPlace(key, {
        offset: rows.scrollOffset ?? 0,
        measured: rows.measurementsCache,
        page: new WeakRef(page),
      });
  }, [key, page, rows]);

  return (
    <ul ref={list} className={styles.list} style={{ height: rows.getTotalSize() }}>
      {rows.getVirtualItems().map(({ index, key: rowKey, start }) => (
        <li
          key={rowKey}
          ref={rows.measureElement}
          data-index={index}
          className={styles.row}
          style={{ transform: `translateY(${start - top}px)` }}
        >
          {children(items[index] as Item, index)}
        </li>
      ))}
    </ul>
  );
}
