import { useEffect, useRef } from 'react';

/** Stands below the list of products, and scrolls to its end when a product is added there. */
export function ScrollToNewProduct({ count }: { count: number }) {
  const end = useRef<HTMLDivElement>(null);
  const before = useRef(count);
  useEffect(() => {
    const isMore = count > before.current;
    before.current = count;
    if (!isMore) return;
    // A frame later, because the list only then knows how tall the new row is.
    const frame = requestAnimationFrame(() => end.current?.scrollIntoView({ block: 'end' }));
    return () => cancelAnimationFrame(frame);
  }, [count]);
  return <div ref={end} />;
}
