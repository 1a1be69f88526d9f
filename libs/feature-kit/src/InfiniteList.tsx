import { XBox, XButton, XCard, XSkeleton } from '@team_tovi/kelpa';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { OwnScroller } from './OwnScroller';
import { useScrollElement } from './scroll-element';

interface InfiniteListProps {
  hasMore: boolean;
  /**
   * Loads the next rows, and tells whether that worked. After a failure the user asks again, by a tap or by coming back
   * to the end.
   * @param isFull whether the rows fill the screen. While they don't, more are loaded though nobody scrolls
   */
  loadMore(isFull: boolean): boolean | Promise<boolean>;
  /** Draws grey places for the rows that are on their way. */
  isLoading?: boolean;
  gap?: 'xs' | 's' | 'm' | 'l';
  /** Has the list scroll within the page, and keeps its offset on the device under this key. */
  restoreKey?: string;
  children: ReactNode;
}

/** The part that is watched for coming into sight. It lies over the last row, and takes no room of its own. */
const END = { height: 20, marginTop: -20 };
/** An end with no rows above it would lie outside of the list, where it never comes into sight. */
const ROOM = { minHeight: END.height };
const PLACES = [1, 2, 3, 4, 5];

/** A list that loads more rows whenever its end comes into sight, and goes on while the end stays there. */
export function InfiniteList(props: InfiniteListProps) {
  const { restoreKey } = props;
  if (restoreKey === undefined) return <Endless {...props} />;
  return (
    <OwnScroller restoreKey={restoreKey}>
      <Endless {...props} />
    </OwnScroller>
  );
}

function Endless(props: InfiniteListProps) {
  const { hasMore, isLoading = false, gap = 's', children } = props;
  const scroller = useScrollElement();
  const end = useRef<HTMLDivElement>(null);
  const isAsking = useRef(false);
  /** As `isStuck`, but known at once: the end may come into sight before a state is drawn. */
  const hasFailed = useRef(false);
  const [isStuck, setStuck] = useState(false);
  const note = (failure: boolean) => {
    hasFailed.current = failure;
    setStuck(failure);
  };

  const ask = async () => {
    if (isAsking.current || isLoading || !hasMore) return;
    isAsking.current = true;
    setStuck(false);
    try {
      const isFull = scroller !== null && scroller.scrollHeight > scroller.clientHeight;
      note(!(await props.loadMore(isFull)));
    } finally {
      isAsking.current = false;
    }
  };
  const goOn = useEffectEvent(ask);

  // The end is watched anew after every drawing: so one that is still in sight is reported again.
  useEffect(() => {
    if (!end.current || !hasMore) return;
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting) hasFailed.current = false;
        else if (!hasFailed.current) void goOn();
      },
      { threshold: 0.1 },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  });

  return (
    <XBox gap={gap} verticalAlign="end" style={ROOM}>
      {children}
      {hasMore && <div ref={end} style={END} />}
      {/* The end of a short list never leaves the screen, so the user can't ask again by scrolling. */}
      {hasMore && isStuck && !isLoading && (
        <XButton
          type="clear"
          icon="refresh-cw-outline"
          text="Tentar novamente"
          onClick={() => void ask()}
        />
      )}
      {isLoading &&
        PLACES.map((place) => (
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
