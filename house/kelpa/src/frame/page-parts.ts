import { createContext, useContext, useLayoutEffect, useState } from 'react';

type Listener = (element: HTMLElement | null) => void;

/** An element that components wait for. When it comes, only those are drawn again, not the whole page. */
export function createObservableElement() {
  const listeners = new Set<Listener>();
  const observable = {
    element: null as HTMLElement | null,
    /** Its element's `ref`. */
    ref(element: HTMLElement | null) {
      observable.element = element;
      for (const listener of listeners) listener(element);
    },
    subscribe(listener: Listener) {
      listeners.add(listener);
      listener(observable.element);
      return () => void listeners.delete(listener);
    },
  };
  return observable;
}

type ObservableElement = ReturnType<typeof createObservableElement>;

/**
 * The places of a page or dialog beside its content. A footer goes into `footers`, a floating button into
 * `floatingButtons`. In a dialog, which has no such places, they stay where they are written.
 */
export interface PageParts {
  scroller?: ObservableElement;
  footers?: ObservableElement;
  /** Made before the page is drawn, so nobody waits for it. */
  floatingButtons?: HTMLElement;
}

export const PagePartsContext = createContext<PageParts>({});

export const usePageParts = () => useContext(PagePartsContext);

/** The element itself: `null` until it is on screen, `undefined` where there is no such part. */
export function useElement(part: ObservableElement | undefined): HTMLElement | null | undefined {
  const [element, setElement] = useState(part?.element ?? null);
  useLayoutEffect(() => part?.subscribe(setElement), [part]);
  return part && element;
}

/** The element that scrolls around the caller: the page, or the dialog that lies over it. */
export const usePageElement = (): HTMLElement | null => useElement(usePageParts().scroller) ?? null;
