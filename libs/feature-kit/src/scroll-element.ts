import { usePageElement } from '@team_tovi/kelpa';
import { createContext, useContext } from 'react';

/** The part of the page that scrolls by itself. Null where the whole page scrolls. */
export const ScrollElement = createContext<HTMLElement | null>(null);

/** The element that scrolls around the calling component: a part of the page, or the page itself. */
export function useScrollElement(): HTMLElement | null {
  const page = usePageElement();
  return useContext(ScrollElement) ?? page;
}
