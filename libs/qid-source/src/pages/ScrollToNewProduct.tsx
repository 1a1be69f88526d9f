import { useEffect, useRef } from 'react';

/** Stands below the list, and scrolls to its end when a product is added. */
export function ScrollToNewProduct({ count }: { count: number }) {
  const end = useRef<HTMLDivElement>(null);
  const before = useRef(count);
  useEffect(() => {
    const isMore = count > before.current;
    before.current = count;
    if (!isMore) return;
    // A frame later: only then the list knows how tall the new row is.
    const frame = requestAnimationFrame(() => end.current?.scrollIntoView({ block: 'end' }));
    return () => cancelAnimationFrame(frame);
  }, [count]);
  return <div ref={end} />;
}
