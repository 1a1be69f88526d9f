import { createContext, useContext, useLayoutEffect, useState } from 'react';

type Follower = (element: HTMLElement | null) => void;

/** An element of a page that components wait for. When it comes, only those are drawn again, and not the whole page. */
export function createPart() {
  const followers = new Set<Follower>();
  const part = {
    element: null as HTMLElement | null,
    /** Its element's `ref`. */
    hold(element: HTMLElement | null) {
      part.element = element;
      for (const tell of followers) tell(element);
    },
    follow(tell: Follower) {
      followers.add(tell);
      tell(part.element);
      return () => void followers.delete(tell);
    },
  };
  return part;
}

type Part = ReturnType<typeof createPart>;

/**
 * The places of a page or dialog beside its content. A footer goes into `dock`, a floating button into `floats`. In a
 * dialog, which has no such places, they stay where they are written.
 */
export interface PageParts {
  /** What scrolls. */
  scroller?: Part;
  dock?: Part;
  floats?: HTMLElement;
}

export const PagePartsContext = createContext<PageParts>({});

export const usePageParts = () => useContext(PagePartsContext);

/** The part's element: `null` until it is on screen, `undefined` where there is no such part. */
export function usePart(part: Part | undefined): HTMLElement | null | undefined {
  const [element, setElement] = useState(part?.element ?? null);
  useLayoutEffect(() => part?.follow(setElement), [part]);
  return part && element;
}

/** The element that scrolls around the caller: the page, or the dialog that lies over it. */
export const usePageElement = (): HTMLElement | null => usePart(usePageParts().scroller) ?? null;
