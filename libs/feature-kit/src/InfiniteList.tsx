import { XBox, XButton, XCard, XSkeleton } from '@team_tovi/kelpa';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollArea } from './ScrollArea';
import { useScrollElement } from './scroll-element';

interface InfiniteListProps {
  hasMore: boolean;
  /**
   * Loads the next rows, and tells whether that worked. After a failure the user asks again, by a tap or by coming back
   * to the end.
   * @param isFull whether the rows fill the screen. If not, a larger step may be loaded
   */
  loadMore(isFull: boolean): boolean | Promise<boolean>;
  /** Draws grey places for the rows to come. */
  isLoading?: boolean;
  gap?: 'xs' | 's' | 'm' | 'l';
  /** Has the list scroll within the page, and keeps its offset on the device under this key. */
  restoreKey?: string;
  children: ReactNode;
}

/** Watched for coming into sight. It lies over the last row, and takes no room. */
const END_STYLE = { height: 20, marginTop: -20 };
/** With no rows above it, the end would lie outside of the list and never come into sight. */
const LIST_STYLE = { minHeight: END_STYLE.height };
const SKELETONS = [1, 2, 3, 4, 5];

/** Loads more rows whenever its end comes into sight, and goes on while the end stays there. */
export function InfiniteList(props: InfiniteListProps) {
  const { restoreKey } = props;
  if (restoreKey === undefined) return <ListWithEnd {...props} />;
  return (
    <ScrollArea restoreKey={restoreKey}>
      <ListWithEnd {...props} />
    </ScrollArea>
  );
}

function ListWithEnd(props: InfiniteListProps) {
  const { hasMore, isLoading = false, gap = 's', children } = props;
  const scroller = useScrollElement();
  const end = useRef<HTMLDivElement>(null);
  const isLoadingMore = useRef(false);
  /** As `showsRetry`, but known at once: the end may come into sight before a state is rendered. */
  const hasFailed = useRef(false);
  const [showsRetry, setShowsRetry] = useState(false);
  const setFailed = (failure: boolean) => {
    hasFailed.current = failure;
    setShowsRetry(failure);
  };

  const loadNext = async () => {
    if (isLoadingMore.current || isLoading || !hasMore) return;
    isLoadingMore.current = true;
    setShowsRetry(false);
    try {
      const isFull = scroller !== null && scroller.scrollHeight > scroller.clientHeight;
      setFailed(!(await props.loadMore(isFull)));
    } finally {
      isLoadingMore.current = false;
    }
  };
  const loadNextWhenSeen = useEffectEvent(loadNext);

  // Watched anew after every render, so that an end still in sight is reported again.
  useEffect(() => {
    if (!end.current || !hasMore) return;
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting) hasFailed.current = false;
        else if (!hasFailed.current) void loadNextWhenSeen();
      },
      { threshold: 0.1 },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  });

  return (
    <XBox gap={gap} verticalAlign="end" style={LIST_STYLE}>
      {children}
      {hasMore && <div ref={end} style={END_STYLE} />}
      {/* The end of a short list never leaves the screen, so the user can't ask again by scrolling. */}
      {hasMore && showsRetry && !isLoading && (
        <XButton
          type="clear"
          icon="refresh-cw-outline"
          text="Tentar novamente"
          onClick={() => void loadNext()}
        />
      )}
      {isLoading &&
        SKELETONS.map((place) => (
          <XCard key={place}>
            <XBox orientation="horizontal" gap="m">
              <XSkeleton type="image" size="l" width="s" />
              <XSkeleton type="text" size="l" width="xl" />
            </XBox>
          </XCard>
        ))}
    </XBox>
  );
}
