import { useLayoutEffect } from 'react';
import { useLocation } from 'react-router-dom';
import { useScrollElement } from './scroll-element';
import { findScrollPosition, saveScrollPosition } from './scroll-positions';

/**
 * Coming back to the same history entry leads to where the user left the page. Stands in a page without a `VirtualList`,
 * beside what is drawn once the page has its data. The page's header is `sticky`: out of sight, the next step back would
 * have to be looked for.
 */
export function RestoreScroll() {
  const page = useScrollElement();
  // A list in a dialog over the page has the same history entry, and a place of its own.
  const entry = `${useLocation().key} page`;
  useLayoutEffect(() => {
    if (!page) return;
    const place = findScrollPosition(page, entry, '');
    // Whoever has scrolled while the data came is reading there.
    if (place && page.scrollTop === 0) page.scrollTop = place.offset;
    return () =>
      saveScrollPosition(entry, { page, offset: page.scrollTop, measured: [], view: '' });
  }, [page, entry]);
  return null;
}
