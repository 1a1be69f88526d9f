import { useEffect, useRef } from 'react';

/** Stands below the products: one that joins them is the last, and who has just scanned it wants to see it. */
export function LastProductInSight({ count }: { count: number }) {
  const end = useRef<HTMLDivElement>(null);
  const before = useRef(count);
  useEffect(() => {
    const isMore = count > before.current;
    before.current = count;
    if (!isMore) return;
    // Until it is measured, it may be taller than the list believes.
    const frame = requestAnimationFrame(() => end.current?.scrollIntoView({ block: 'end' }));
    return () => cancelAnimationFrame(frame);
  }, [count]);
  return <div ref={end} />;
}
