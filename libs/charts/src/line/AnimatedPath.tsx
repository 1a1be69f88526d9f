import { type SVGProps, useLayoutEffect, useRef } from 'react';
import { interpolatePath } from './path';
import { TRANSITION_MS } from './use-removed-items';

/** Begins and ends slowly: how far the shape has changed after a part of the time. */
const ease = (part: number) => (part < 0.5 ? 4 * part ** 3 : 1 - (2 - 2 * part) ** 3 / 2);

/** A path that glides from the shape it has into its new one. */
export function AnimatedPath({ d, ...look }: SVGProps<SVGPathElement> & { d: string }) {
  const path = useRef<SVGPathElement>(null);

  // Changes the drawing without React: sixty shapes a second are no state.
  useLayoutEffect(() => {
    const drawn = path.current?.getAttribute('d');
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (!drawn || still) {
      path.current?.setAttribute('d', d);
      return;
    }
    if (drawn === d) return;
    const start = performance.now();
    let frame = requestAnimationFrame(function step(now) {
      const part = Math.min(1, Math.max(0, now - start) / TRANSITION_MS);
      path.current?.setAttribute('d', part < 1 ? interpolatePath(drawn, d, ease(part)) : d);
      if (part < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [d]);

  return <path ref={path} {...look} />;
}
