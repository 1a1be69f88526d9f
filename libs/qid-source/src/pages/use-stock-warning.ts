import type { IQidItem } from '@mobile/ondra-br-common-components';
import { useEffect, useRef, useState } from 'react';
import { isAboveStock } from '../movement/quantity';

/** Milliseconds without a key, after which a quantity is whole. */
const PAUSE = 500;

/**
 * Warns of a quantity that the stock doesn't cover, once it is typed. A dialog that came between two keys would take the
 * next ones, and leave the first digits of a number, or of a code that a scanner has typed into the wrong field.
 */
export function useStockWarning() {
  const [scarce, setScarce] = useState<IQidItem>();
  const due = useRef<{ item: IQidItem; timer: ReturnType<typeof setTimeout> }>(undefined);

  const forget = () => {
    clearTimeout(due.current?.timer);
    due.current = undefined;
  };
  const tell = (): boolean => {
    const item = due.current?.item;
    forget();
    if (item) setScarce(item);
    return item !== undefined;
  };
  useEffect(() => () => clearTimeout(due.current?.timer), []);
  return {
    scarce,
    close: () => setScarce(undefined),
    /** @param now the item with what there is of it by now */
    typed(item: IQidItem, now: IQidItem) {
      forget();
      if (isAboveStock(now)) due.current = { item, timer: setTimeout(tell, PAUSE) };
    },
    removed(item: IQidItem) {
      if (due.current?.item === item) forget();
    },
    /** What is tapped before the user was warned waits for another tap. */
    first: (action: () => unknown) => () => void (tell() || action()),
  };
}
