import { createContext, useContext } from 'react';

/**
 * Where things of the page go that stand outside its content. A part is `null` until it is on screen, and absent
 * where there is none: things then stay where they are written.
 */
export interface PageParts {
  scroller?: HTMLElement | null;
  dock?: HTMLElement | null;
  floats?: HTMLElement | null;
}

export const PagePartsContext = createContext<PageParts>({});

export const usePageParts = () => useContext(PagePartsContext);

/** The element that scrolls around the caller: the page, or the dialog that lies over it. */
export const usePageElement = (): HTMLElement | null => usePageParts().scroller ?? null;
