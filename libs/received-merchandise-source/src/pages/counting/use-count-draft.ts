import { formDrafts, rememberPage, useDraft } from '@mobile/feature-kit';
import { useEffect } from 'react';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';

/** Lies on the device until it is recorded. */
interface CountFields {
  typed: string;
  /** "YYYYMMDD" */
  expiryDay: string;
  /** The earlier count wasn't known while this was typed, so this replaces it instead of adding to it. */
  replacesEarlier?: boolean;
}

export const BLANK: CountFields = { typed: '', expiryDay: '', replacesEarlier: false };

/** The fields for one product, kept over a restart. */
export function useCountDraft(sku: number) {
  const { storeId, invoiceKey } = useReceivedMerchandiseContext();
  const id = { storeId, subject: `${invoiceKey} ${sku}`, form: 'blind-count' };
  const draft = useDraft(id, BLANK);

  // A user who leaves, even to the next product at the same address, gives up what was typed: `isHere` goes by the
  // visit. When the session ends, the page goes though the user hasn't left it, and the draft stays.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page shows one product of one invoice
  useEffect(() => {
    const isHere = rememberPage();
    return () => {
      if (!isHere() && formDrafts.find(id)) void formDrafts.remove(id);
    };
  }, []);
  return draft;
}
