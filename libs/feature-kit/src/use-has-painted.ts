import { useEffect, useState } from 'react';

/** Longer than any start takes. Not every phone's browser tells when it has painted. */
const PAINT_TIMEOUT_MS = 3000;

const FIRST_PAINT = 'first-contentful-paint';

/** For work that can wait until the first screen is painted. */
export function useHasPainted(): boolean {
  const [hasPainted, setHasPainted] = useState(
    () => performance.getEntriesByName(FIRST_PAINT).length > 0,
  );
  useEffect(() => {
    if (hasPainted) return;
    const timer = setTimeout(() => setHasPainted(true), PAINT_TIMEOUT_MS);
    const observer = new PerformanceObserver((list) => {
      if (list.getEntriesByName(FIRST_PAINT).length > 0) setHasPainted(true);
    });
    observer.observe({ type: 'paint', buffered: true });
    return () => {
      clearTimeout(timer);
      observer.disconnect();
    };
  }, [hasPainted]);
  return hasPainted;
}
