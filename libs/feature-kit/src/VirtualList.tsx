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
}

/** Where the user was in the list of each history entry: going back leads there again. */
const places = new Map<string, Place>();

/** Draws only the rows in sight, however many there are. The page scrolls, not the list. */
export function VirtualList<Item>(props: VirtualListProps<Item>) {
  const { items, keyOf, rowHeight, gap = 0, children } = props;
  const page = usePageElement();
  const list = useRef<HTMLUListElement>(null);
  const [top, setTop] = useState(0);
  const { key } = useLocation();
  const [place] = useState(() => places.get(key));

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

  useLayoutEffect(
    () => () => {
      places.set(key, { offset: rows.scrollOffset ?? 0, measured: rows.measurementsCache });
    },
    [key, rows],
  );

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
