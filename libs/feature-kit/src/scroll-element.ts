import { usePageElement } from '@team_tovi/kelpa';
import { createContext, useContext } from 'react';

/** A part of the page that scrolls by itself; none where the page does. */
export const ScrollElement = createContext<HTMLElement | null>(null);

/** What scrolls around the caller. */
export function useScrollElement(): HTMLElement | null {
  const page = usePageElement();
  return useContext(ScrollElement) ?? page;
}
