import type { IQidItem } from '@mobile/ondra-br-common-components';
import { useEffect, useRef, useState } from 'react';
import { isAboveStock } from '../movement/quantity';

/** Milliseconds. After this pause without a key the quantity counts as typed. */
const DEBOUNCE_MS = 500;

/**
 * Warns of a quantity that is more than the stock, once the user has stopped typing. A dialog that opened between two
 * keys would take the focus, and the field would keep only the first digits.
 */
export function useStockWarning() {
  const [scarce, setScarce] = useState<IQidItem>();
  /** The item of which the user is about to be warned. */
  const due = useRef<{ item: IQidItem; timer: ReturnType<typeof setTimeout> }>(undefined);

  const forget = () => {
    clearTimeout(due.current?.timer);
    due.current = undefined;
  };
  /** Shows a warning that is due now. Gives whether there was one. */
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
    typed(item: IQidItem) {
      forget();
      if (isAboveStock(item)) due.current = { item, timer: setTimeout(tell, DEBOUNCE_MS) };
    },
    removed(item: IQidItem) {
      if (due.current?.item === item) forget();
    },
    /** Wraps a button's action: if a warning is still due, the tap shows it instead, and the user has to tap again. */
    first: (action: () => unknown) => () => void (tell() || action()),
  };
}
