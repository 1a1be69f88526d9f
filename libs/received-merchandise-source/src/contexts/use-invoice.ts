import { fetchOnce, notify, takeLatest, useSharedState } from '@mobile/feature-kit';
import { GoogleAnalytics } from '@mobile/older-clients';
import { type IInvoiceConsult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import { isAccessKey, normalizeInvoiceNumber } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { countKey } from '../count/count-key';
import { joinLines } from '../invoice/joined-lines';
import { objectionToCounting } from '../invoice/objection-to-counting';
import { countKeyOf, storedEntry, storedInvoice } from '../invoice/stored-invoice';
import { keepOnDevice } from '../list/keep-on-device';
import { receiptList } from '../list/receipt-list';
import { openNotice } from '../open-notice';
import { _translate } from '../texts';

/** A failed look-up must not read like an empty order: the user would send the driver away. */
const LOAD_FAILED =
  'Não foi possível consultar a nota fiscal. Verifique a conexão e busque novamente.';

/**
 * The invoice under count: searched by its two numbers, or found on the device after a restart.
 *
 * @param store the id of the chosen store
 * @param mainStoreUser the id of the user's own store, the only one in which invoices are counted
 */
export function useInvoice(store: string, mainStoreUser: string) {
  const [codeOrder, setCodeOrder] = useState('');
  const [codeNF, setCodeNF] = useState('');
  const [isSearching, setSearching] = useState(false);
  /** The invoice alone in a list; undefined while the device is being read. */
  const [order, setOrder] = useState<IInvoiceConsult[]>();
  /** The `countKey` of the numbers by which the invoice was found. */
  const [foundBy, setFoundBy] = useState('');
  const { showScanner } = useScanner();

  useEffect(() => {
    void storedInvoice.read().then(async (kept) => {
      if (kept.length > 0) await receiptList.resumeAfterRestart(countKeyOf(kept));
      // On the search page, `dropInvoice` has run by now: the invoice stays dropped.
      setOrder((now) => now ?? kept);
    });
  }, []);

  const dropInvoice = useCallback(() => {
    setOrder([]);
    keepOnDevice(storedInvoice.write([]));
    keepOnDevice(storedEntry.write({})); // how its product under count was opened
    void receiptList.close();
  }, []);

  const invoiceKey = order ? countKeyOf(order) : '';
  // The service may answer a decision when the user is back at the search, which must not offer that invoice again.
  const { lastDecidedKey } = useSharedState(receiptList.state);
  const clearDecidedInvoice = useEffectEvent(() => {
    if (lastDecidedKey === invoiceKey) dropInvoice();
    if (lastDecidedKey !== countKey(codeOrder, codeNF)) return;
    setCodeOrder('');
    setCodeNF('');
  });
  useEffect(() => {
    if (lastDecidedKey) clearDecidedInvoice();
  }, [lastDecidedKey]);

  const [search] = useState(() =>
    takeLatest(async (isLatest, codeOrder: string, codeNF: string, store: string) => {
      setSearching(true);
      openNotice('loading', _translate('PHRASE_SEEKING_INVOICE'));
      let hasFailed = false;
      const found = await fetchOnce(
        { because: 'The user counts the invoice as it was found' },
        (readFrom) =>
          readFrom(MerchandiseReceiptClient).getInvoiceDetails(store, codeOrder, codeNF, () => {
            hasFailed = true;
          }),
      );
      if (!isLatest()) return;
      setSearching(false);
      void GoogleAnalytics.setLogEvent('RECEIVING_MERCHANDISE_CONS_INVOICE', 'CLICK');
      const objection = hasFailed ? LOAD_FAILED : objectionToCounting(found);
      if (objection) return openNotice('error', objection);
      setOrder(found);
      setFoundBy(countKey(codeOrder, codeNF));
      // After a restart, the counts on the device pass for those of the invoice noted there. So the new invoice is
      // noted only once the old counts are gone. `open` needn't wait: in memory, `close` leaves the old count at once.
      void receiptList
        .close()
        .then((areOldCountsGone) => areOldCountsGone && keepOnDevice(storedInvoice.write(found)));
      const isCountKnown = await receiptList.open(countKeyOf(found));
      if (!isCountKnown && isLatest()) {
        notify(
          'warning',
          'A contagem anterior desta nota não pôde ser carregada. Até ela chegar, conte cada produto por inteiro.',
        );
      }
    }),
  );
  useEffect(() => search.cancel, [search]);

  function handleGetInvoice(): void {
    if (!codeOrder || !codeNF) {
      openNotice('error', _translate('PHRASE_FILL_FIELDS_CORRECTLY'));
    } else if (store !== mainStoreUser) {
      openNotice('error', _translate('PHRASE_YOU_NOT_IN_YOUR_MAIN_STORE'));
    } else {
      void search(codeOrder.trim(), codeNF.trim(), store);
    }
  }

  function handleScanOrder(typeInput: 'orderNumber' | 'nfNumber'): void {
    const isInvoice = typeInput === 'nfNumber';
    showScanner({
      // No effect here: for invoices and orders the scanner goes by `typeToScan`.
      activeTypes: ['nf', 'order', 'nfe'],
      typeToScan: isInvoice ? 'nf' : 'order',
      canManualInput: true,
      async handleScanResult(code) {
        if (!isInvoice) setCodeOrder(code);
        // An invoice's only bar code is its access key, which holds its number.
        else setCodeNF(isAccessKey(code) ? normalizeInvoiceNumber(code) : code);
      },
    });
  }

  const answer = order?.[0];
  const lines = useMemo(() => (answer?.items ?? []).filter(Boolean), [answer]);
  const items = useMemo(() => joinLines(lines), [lines]);
  return {
    codeOrder,
    setCodeOrder,
    codeNF,
    setCodeNF,
    isSearching,
    /** Whether the fields still show the numbers by which the invoice was found. */
    isFound: items.length > 0 && foundBy === countKey(codeOrder, codeNF),
    order,
    /** As they go back to the service. */
    lines,
    /** What is counted: the lines of a product in one unit are one item. */
    items,
    /** Its numbers, supplier and state. */
    details: answer?.details?.[0],
    /** The count's key at the service. */
    invoiceKey,
    dropInvoice,
    handleGetInvoice,
    handleScanOrder,
  };
}

export type Invoice = ReturnType<typeof useInvoice>;
