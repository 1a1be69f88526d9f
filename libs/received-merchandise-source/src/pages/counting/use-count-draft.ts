import { formDrafts, rememberPage, useDraft } from '@mobile/feature-kit';
import { useEffect } from 'react';
import { useReceivedMerchandiseContext } from '../../contexts/ReceivedProvider';

/** What is typed of a count. Lies on the device until it is recorded. */
interface CountFields {
  typed: string;
  /** As the ERP writes days. */
  expiryDay: string;
  /** When it was typed, nobody could say what was counted before: it stands in place of that, not beside it. */
  replacesEarlier?: boolean;
}

export const BLANK: CountFields = { typed: '', expiryDay: '', replacesEarlier: false };

/** The fields for one product of the invoice, which an app that is started again finds as they were. */
export function useCountDraft(sku: number) {
  const { storeId, hash } = useReceivedMerchandiseContext();
  const id = { storeId, subject: `${hash} ${sku}`, form: 'blind-count' };
  const draft = useDraft(id, BLANK);

  // The products before and after are counted at the same address: who goes there has given this one up, too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page shows one product of one invoice
  useEffect(() => {
    const isHere = rememberPage();
    return () => {
      if (!isHere() && formDrafts.find(id)) void formDrafts.keep(id, BLANK, BLANK);
    };
  }, []);
  return draft;
}
