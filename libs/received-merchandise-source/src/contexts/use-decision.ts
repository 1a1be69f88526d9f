import { rememberPage, useNavigation, writeOnce } from '@mobile/feature-kit';
import { MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';
import type { CountedItem, Pass, UncountedItem } from '../count/counted-item';
import { decisionFields, finishBody } from '../count/finish-body';
import { needsRecount } from '../count/is-short';
import type { CountQuestion } from '../count/judge-count';
import { type ReturnedItem, returnedLines } from '../count/returned-lines';
import { type Outcome, outcomeOfFinish, outcomeOfRefusal } from '../invoice/decision-outcome';
import { countKeyOf, storedInvoice } from '../invoice/stored-invoice';
import { receiptList } from '../list/receipt-list';
import { openNotice } from '../open-notice';
import { EModes } from '../routes';
import { _translate } from '../texts';
import { useExitToHub } from './use-exit-to-hub';
import type { Invoice } from './use-invoice';
import { useWholeCount } from './use-whole-count';

interface Counted {
  countedProducts: CountedItem[];
  prodsNotCounted: UncountedItem[];
}

/** After a lost answer, a search would tell that the invoice is decided, but not by whom. */
const ONCE_ONLY = {
  because: 'The service takes one decision on an invoice, and refuses the next',
};

/**
 * How an invoice ends. `onFinishCounting` takes it in when all was counted in full, else it asks for a recount.
 * `completeLastCountAttempt` ends the recount: it takes the invoice in, or leads to the page that asks why lines go
 * back to the supplier, which calls `acceptInvoice`. `refuseInvoice` refuses the whole invoice. `answerEarlierCount`
 * tells whether to decide without the earlier count.
 */
export function useDecision(invoice: Invoice, counted: Counted, userAD?: string) {
  const { items, details, invoiceKey } = invoice;
  const { countedProducts, prodsNotCounted } = counted;
  const { replace } = useNavigation();
  const exitToHub = useExitToHub();
  const { ensureWholeCount, answerEarlierCount } = useWholeCount(invoiceKey);
  const [pass, setPass] = useState<Pass>('first');
  /** The invoices that are being decided. The user may be at the next one already. */
  const [decidingKeys, setDecidingKeys] = useState<string[]>([]);

  /** Locks the pages of this invoice while `run` decides it. `isHere` says whether the user still waits there. */
  async function withLockedPages(run: (isHere: () => boolean) => Promise<void>): Promise<void> {
    const isHere = rememberPage();
    setDecidingKeys((keys) => [...keys, invoiceKey]);
    try {
      await run(isHere);
    } finally {
      setDecidingKeys((keys) => keys.filter((key) => key !== invoiceKey));
    }
  }

  /**
   * Tells the user what became of a decision. A late answer leads to the hub only if the user still waits for it, and
   * changes nothing of the next invoice.
   */
  async function sendAndNotify(isHere: () => boolean, send: () => Promise<Outcome>): Promise<void> {
    const { isDone, text, duration } = await send();
    const isAwaited = isHere();
    if (isAwaited) await exitToHub();
    // After a failure the count stays, and a new search brings it back.
    if (isDone) {
      void receiptList.discard(invoiceKey);
      // A full device may fail to forget the invoice. It then offers it once more, and the service refuses it.
      storedInvoice
        .change((kept) => (countKeyOf(kept) === invoiceKey ? [] : kept))
        .catch(() => undefined);
    }
    // Whoever has gone on may take the notice for one about the next invoice.
    const notice = isAwaited ? text : `NF ${details?.invoiceNumber}: ${text}`;
    openNotice(isDone ? 'success' : 'error', notice, duration);
  }

  const refuseInvoice = (refusalReasonCode: string) =>
    withLockedPages((isHere) =>
      sendAndNotify(isHere, () =>
        writeOnce(ONCE_ONLY, async (writeTo) => {
          // Without a status, only the callback tells that nobody answered.
          let hasNoAnswer = false;
          const answer = await writeTo(MerchandiseReceiptClient).handleInvoiceRefusal(
            { ...decisionFields(details, userAD), refusalReasonCode },
            () => {
              hasNoAnswer = true;
            },
          );
          return outcomeOfRefusal(answer, hasNoAnswer);
        }),
      ),
    );

  const sendCount = (isHere: () => boolean, returned: ReturnedItem[]) =>
    sendAndNotify(isHere, () =>
      writeOnce(ONCE_ONLY, async (writeTo) =>
        outcomeOfFinish(
          await writeTo(MerchandiseReceiptClient).handleFinalizeInvoice(
            finishBody(invoice, countedProducts, returned, userAD),
          ),
        ),
      ),
    );

  /** Takes the invoice in, except for the `returned` lines. */
  const acceptInvoice = (returned: ReturnedItem[]) =>
    withLockedPages(async (isHere) => {
      const isReturning = returned.length > 0;
      // Before lines go back, the service is asked again: if a colleague has counted some, the user checks the list.
      if ((await ensureWholeCount({ isReturning })) && isHere()) await sendCount(isHere, returned);
    });

  /** Ends the first pass: takes the invoice in, or says why it needs a recount. */
  async function onFinishCounting(): Promise<CountQuestion | undefined> {
    let question: CountQuestion | undefined;
    await withLockedPages(async (isHere) => {
      if (!(await ensureWholeCount()) || !isHere()) return;
      setPass('recount'); // stays so if the invoice is sent at once, and that fails
      const isIncomplete = countedProducts.length < items.length;
      if (!isIncomplete && !countedProducts.some(needsRecount)) return sendCount(isHere, []);
      question = {
        title: _translate('PHRASE_DISCREPANCY_COLLECTION_QUANTITIES'),
        subtitle: _translate(
          isIncomplete
            ? 'PHRASE_PRODUCTS_NOT_BEEN_ACCOUNTED'
            : 'PHRASE_COUNT_QUANTITY_LESS_INVOICE_QUANTITY',
        ),
        offeredAnswers: 'recount',
      };
    });
    return question;
  }

  /** Lines that are still short or were never counted need a reason first. */
  function finishRecount(): void {
    const isNothingReturned = returnedLines(countedProducts, prodsNotCounted).length === 0;
    if (isNothingReturned) void acceptInvoice([]);
    else replace(EModes.RecuseProducts);
  }

  return {
    pass,
    setPass,
    /** The invoice's pages are locked meanwhile. */
    isSendingDecision: decidingKeys.includes(invoiceKey),
    answerEarlierCount,
    onFinishCounting,
    completeLastCountAttempt: finishRecount,
    refuseInvoice,
    acceptInvoice,
  };
}
