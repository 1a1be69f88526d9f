import {
  measureElement,
  observeElementRect,
  useVirtualizer,
  type VirtualItem,
  type Virtualizer,
} from '@tanstack/react-virtual';
import {
  type Key,
  memo,
  type ReactNode,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useLocation } from 'react-router-dom';
import { rowKeys } from './row-keys';
import { rowsKeepOrder } from './rows-keep-order';
import { useScrollElement } from './scroll-element';
import {
  deleteScrollPosition,
  findScrollPosition,
  hasShownOtherView,
  saveScrollPosition,
} from './scroll-positions';
import styles from './VirtualList.module.css';
import { useRerenderOnWake } from './wake-provider';

interface VirtualListProps<Item> {
  items: readonly Item[];
  /** Rows whose key is missing, or taken by another row, get one by themselves. */
  keyOf(item: Item): Key | null | undefined;
  renderRow(item: Item, index: number): ReactNode;
  /** The height of most rows in px, as is `gap`. Each is measured once rendered. */
  estimatedHeight?: number;
  gap?: number;
  /** The list begins at its top when the user comes back to it. */
  forgetsScrollPosition?: boolean;
  /** Names the search, order and tab: after a change the list is shown from its top. */
  scrollResetKey?: string;
}

/** Where most lists begin on their page, in px, for the first render: nothing is measured yet. */
const INITIAL_TOP_PX = 137;

/**
 * Draws only the rows in sight. The page scrolls, not the list, and coming back to the same history entry leads to the
 * rows that the user left.
 */
export const VirtualList = <Item,>(props: VirtualListProps<Item>) =>
  // A list that is still empty has no place to go back to.
  props.items.length > 0 ? <Rows {...props} /> : null;

function Rows<Item>(props: VirtualListProps<Item>) {
  const {
    items,
    keyOf,
    renderRow,
    estimatedHeight = 112,
    gap = 0,
    forgetsScrollPosition,
    scrollResetKey = '',
  } = props;
  const page = useScrollElement();
  const list = useRef<HTMLUListElement>(null);
  const [top, setTop] = useState(INITIAL_TOP_PX);
  const { key: entry } = useLocation();
  const [savedPosition] = useState(() =>
    forgetsScrollPosition ? undefined : findScrollPosition(page, entry, scrollResetKey),
  );
  const keys = useMemo(() => rowKeys(items, keyOf), [items, keyOf]);
  // A new function makes the virtualizer work out the place of every row again.
  const getItemKey = useCallback((index: number) => keys[index] as VirtualItem['key'], [keys]);
  const isReading = useIsReading(items, keys, page, top);
  const spareRows = useSpareRows();

  const rows = useVirtualizer<HTMLElement, HTMLLIElement>({
    count: items.length,
    getScrollElement: () => page,
    getItemKey,
    estimateSize: () => estimatedHeight,
    gap,
    overscan: spareRows,
    scrollMargin: top,
    // "end" keeps the rows in sight where they are while rows above them come or go.
    anchorTo: isReading ? 'end' : 'start',
    initialRect: { width: window.innerWidth, height: window.innerHeight },
    initialOffset: savedPosition?.offset,
    initialMeasurementsCache: savedPosition?.measured,
    observeElementRect: observeWhileVisible,
    measureElement: measureWhileVisible,
  });

  // What stands above the list may have grown or gone. Looking while it scrolls would cost every frame a layout.
  useLayoutEffect(() => {
    if (!page || !list.current || rows.isScrolling || !isVisible(page)) return;
    const distance = list.current.getBoundingClientRect().top - page.getBoundingClientRect().top;
    setTop(Math.round(distance + page.scrollTop));
  });

  const shownView = useRef(scrollResetKey);
  useLayoutEffect(() => {
    if (shownView.current === scrollResetKey) return;
    shownView.current = scrollResetKey;
    rows.scrollToOffset(0);
  }, [scrollResetKey, rows]);

  useLayoutEffect(() => {
    if (!page) return;
    // The page is still scrolled for another list, such as that of the last tab.
    if (hasShownOtherView(page, entry, shownView.current)) rows.scrollToOffset(0);
    // Used up: a dialog's list has the same history entry, and must not begin there.
    deleteScrollPosition(entry);
    return () => {
      const offset = rows.scrollOffset ?? 0;
      saveScrollPosition(entry, {
        offset,
        measured: rows.takeSnapshot(),
        view: shownView.current,
        page,
      });
    };
  }, [entry, page, rows]);

  return (
    <ul ref={list} className={styles.list} style={{ height: rows.getTotalSize() }}>
      {rows.getVirtualItems().map(({ index, key, start }) => (
        <li
          key={key}
          ref={rows.measureElement}
          data-index={index}
          aria-setsize={items.length}
          aria-posinset={index + 1}
          className={styles.row}
          style={{ transform: `translateY(${start - top}px)` }}
        >
          <Row item={items[index] as Item} index={index} render={renderRow} />
        </li>
      ))}
    </ul>
  );
}

/** Rows rendered out of sight: none at first, so that the others come sooner. */
function useSpareRows(): number {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setIsShown(true));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return isShown ? 5 : 0;
}

interface RowProps<Item> {
  item: Item;
  index: number;
  render(item: Item, index: number): ReactNode;
}

/** Scrolling moves rows without rendering them again. */
const Row = memo(function Row({ item, index, render }: RowProps<unknown>) {
  // A row may say how old something is, which changes over night.
  useRerenderOnWake();
  return render(item, index);
}) as <Item>(props: RowProps<Item>) => ReactNode;

/**
 * Whether the items have just changed around the row that the user reads, which then must not move. It may move at the
 * top of the list, where users want to see what is new, and after a change of the order.
 */
function useIsReading(
  items: readonly unknown[],
  keys: Key[],
  page: HTMLElement | null,
  top: number,
): boolean {
  const before = useRef({ items, keys });
  useLayoutEffect(() => {
    before.current = { items, keys };
  });
  return (
    before.current.items !== items &&
    page !== null &&
    page.scrollTop > top &&
    rowsKeepOrder(before.current.keys, keys)
  );
}

/** A covered page has no size: its rows keep theirs, or the user would come back to another place. */
const isVisible = (page: Element) => page.clientHeight > 0;

type List = Virtualizer<HTMLElement, HTMLLIElement>;

const observeWhileVisible: typeof observeElementRect<HTMLElement> = (list, report) =>
  observeElementRect(list, (rect) => rect.height > 0 && report(rect));

function measureWhileVisible(
  row: HTMLLIElement,
  entry: ResizeObserverEntry | undefined,
  list: List,
) {
  const size = measureElement(row, entry, list);
  if (size > 0 || !list.scrollElement || isVisible(list.scrollElement)) return size;
  const index = list.indexFromElement(row);
  return list.itemSizeCache.get(list.options.getItemKey(index)) ?? list.options.estimateSize(index);
}
