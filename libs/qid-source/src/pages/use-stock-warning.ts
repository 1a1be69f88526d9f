import type { IQidItem } from '@mobile/ondra-br-common-components';
import { useEffect, useRef, useState } from 'react';
import { isAboveStock } from '../movement/quantity';

/** After this pause the quantity counts as typed. */
const DEBOUNCE_MS = 500;

/**
 * Warns of a quantity above the stock, once the user has stopped typing. A dialog between two keys would take the
 * focus, and the field would keep only the first digits.
 */
export function useStockWarning() {
  const [itemAboveStock, setItemAboveStock] = useState<IQidItem>();
  /** Of this item the user is about to be warned. */
  const pending = useRef<{ item: IQidItem; timer: ReturnType<typeof setTimeout> }>(undefined);

  const cancelPending = () => {
    clearTimeout(pending.current?.timer);
    pending.current = undefined;
  };
  /** Shows a warning that is due now. Gives whether there was one. */
  const showPending = (): boolean => {
    const item = pending.current?.item;
    cancelPending();
    if (item) setItemAboveStock(item);
    return item !== undefined;
  };
  useEffect(() => () => clearTimeout(pending.current?.timer), []);
  return {
    itemAboveStock,
    close: () => setItemAboveStock(undefined),
    onTyped(item: IQidItem) {
      cancelPending();
      if (isAboveStock(item))
        pending.current = { item, timer: setTimeout(showPending, DEBOUNCE_MS) };
    },
    onRemoved(item: IQidItem) {
      if (pending.current?.item === item) cancelPending();
    },
    /** Wraps a button's action: if a warning is due, the tap shows it instead, and the user has to tap again. */
    showPendingBefore: (action: () => unknown) => () => void (showPending() || action()),
  };
}
