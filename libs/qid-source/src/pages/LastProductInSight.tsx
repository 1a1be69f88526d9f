import { useEffect, useRef } from 'react';

/** Stands below the products: one that joins them is the last, and who has just scanned it wants to see it. */
export function LastProductInSight({ count }: { count: number }) {
  const end = useRef<HTMLDivElement>(null);
  const before = useRef(count);
  useEffect(() => {
    if (count > before.current) end.current?.scrollIntoView({ block: 'end' });
    before.current = count;
  }, [count]);
  return <div ref={end} />;
}
