import { fetchOnce } from '@mobile/feature-kit';
import { MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';
import { type RefusalReason, searchReasons } from '../invoice/search-reasons';

/** Why an invoice or one of its lines is refused. All screens that offer the reasons share one search. */
export function useReasons() {
  /** All of them, whatever is searched for. */
  const [reasons, setReasons] = useState<RefusalReason[]>([]);
  const [searchReasonRecuse, setSearch] = useState('');
  const [areReasonsLoading, setLoading] = useState(false);

  /** A failure gives an empty list, and the next call tries again. */
  async function loadReasons(): Promise<void> {
    if (reasons.length > 0 || areReasonsLoading) return;
    setLoading(true);
    const found = await fetchOnce(
      { because: 'The reasons stay the same while an invoice is counted' },
      (readFrom) => readFrom(MerchandiseReceiptClient).getRefuseInvoiceOptionsList(),
    );
    setLoading(false);
    setReasons(
      found
        .filter((reason) => reason?.description)
        .map(({ code, description }) => ({ reasonsCode: code, reasonsTitle: description })),
    );
  }

  return {
    reasons,
    areReasonsLoading,
    handleGoInvoiceRecuse: loadReasons,
    reasonsFound: searchReasons(reasons, searchReasonRecuse),
    propsSearchReason: {
      size: 'l' as const,
      placeholder: 'Buscador',
      value: searchReasonRecuse,
      onChange: (event: { currentTarget: { value: string } }) =>
        setSearch(event.currentTarget.value),
    },
  };
}
