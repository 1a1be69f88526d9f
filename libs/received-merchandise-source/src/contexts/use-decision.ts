import { useNavigation } from '@mobile/feature-kit';
import { MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { useEffect, useRef, useState } from 'react';
import type { CountedItem, Pass, UncountedItem } from '../count/counted-item';
import { decisionOn, finishBody } from '../count/finish-body';
import { isShort } from '../count/is-short';
import type { CountQuestion } from '../count/judge-count';
import { outcomeOf } from '../count/outcome-of';
import { type ReturnedItem, returnedLines } from '../count/returned-lines';
import { receiptList } from '../list/receipt-list';
import { EModes, RECEIVING_HUB } from '../modes';
import { openNotice } from '../open-notice';
import { _translate } from '../texts';
import type { Invoice } from './use-invoice';

/** The ERP has taken the count in all the same. */
const UNAUTHORISED =
  'Error when perform RFC ZRFC_ZVNFPORTAL_SAVE: Falta autorização para esta operação com tipo de movimento 101';

interface Counted {
  countedProducts: CountedItem[];
  prodsNotCounted: UncountedItem[];
}

/** How an invoice ends: taken in as it was counted, after a second look at what is off, or refused as a whole. */
export function useDecision(invoice: Invoice, counted: Counted, userAD?: string) {
  const { items, details, hash, setLoading, setCodeOrder, setCodeNF } = invoice;
  const { countedProducts, prodsNotCounted } = counted;
  const { replace } = useNavigation();
  const [attempts, setAttempts] = useState<Pass>(1);

  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  /** Leads to the hub, unless the user has left meanwhile, perhaps to count the next invoice. */
  function leave() {
    setLoading(false);
    const isHere = window.location.pathname.startsWith(EModes.HomeScreen);
    if (isOpen.current && isHere) replace(RECEIVING_HUB);
  }

  /** The count is needed no more. After a failure it stays, and a new search brings it back. */
  function forgetCount() {
    void receiptList.end(hash);
    setCodeOrder('');
    setCodeNF('');
  }

  async function refuseInvoice(refusalReasonCode: string): Promise<void> {
    setLoading(true);
    const [answer] = await MerchandiseReceiptClient.handleInvoiceRefusal({
      ...decisionOn(details, userAD),
      refusalReasonCode,
    });
    leave();
    const text = answer?.message?.text;
    if (text === _translate('SAVE_DATA') || text === 'Material lido. ZVNFPI') {
      forgetCount();
      openNotice('success', _translate('INVOICE_SUCCESSFULLY_REJECTED'));
    } else {
      openNotice('error', _translate('PHRASE_UNABLE_PROCESS_INVOICE'));
    }
  }

  /** Takes in what was counted, but for what goes back to the supplier. */
  async function acceptInvoice(returned: ReturnedItem[]): Promise<void> {
    setLoading(true);
    const result = await MerchandiseReceiptClient.handleFinalizeInvoice(
      finishBody(details, countedProducts, returned, userAD),
    );
    leave();
    const message = outcomeOf(result);
    const isUnauthorised = message.includes(UNAUTHORISED);
    if (message !== _translate('SUCCESS') && !isUnauthorised) return openNotice('error', message);
    forgetCount();
    openNotice(
      'success',
      _translate(isUnauthorised ? 'SENDED_TO_SAP' : 'PHRASE_INVOICE_BEEN_SENT_PROCESSING'),
    );
  }

  /** Accepts the invoice, or says why it needs a second look. */
  function onFinishCounting(): CountQuestion | undefined {
    setAttempts(4);
    const isIncomplete = countedProducts.length < items.length;
    if (!isIncomplete && !countedProducts.some(isShort)) return void acceptInvoice([]);
    return {
      title: _translate('PHRASE_DISCREPANCY_COLLECTION_QUANTITIES'),
      subtitle: _translate(
        isIncomplete
          ? 'PHRASE_PRODUCTS_NOT_BEEN_ACCOUNTED'
          : 'PHRASE_COUNT_QUANTITY_LESS_INVOICE_QUANTITY',
      ),
      group: 3,
    };
  }

  /** Accepts the invoice, once there is a reason for every line that is still short or was never counted. */
  function completeLastCountAttempt(): void {
    const isWhole = returnedLines(countedProducts, prodsNotCounted).length === 0;
    if (isWhole) void acceptInvoice([]);
    else replace(EModes.RecuseProducts);
  }

  return {
    attempts,
    setAttempts,
    onFinishCounting,
    completeLastCountAttempt,
    refuseInvoice,
    acceptInvoice,
  };
}
