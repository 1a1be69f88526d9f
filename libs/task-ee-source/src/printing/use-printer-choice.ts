import { useNavigation } from '@mobile/feature-kit';
import { findPrinters } from '@mobile/material-consult-source';
import { useRef, useState } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { getPrintMethod } from './get-print-method';

/**
 * Leads from the selected products to the kind of printer, the printer itself, and the page that prints, which for a
 * mobile one also asks for quantities. Many stores have only one kind, and their users aren't asked.
 */
export function usePrinterChoice() {
  const { store, mobilePrinters, setMobilePrinters, setPrinterType, handleAnalytics } = useTaskEE();
  const { push } = useNavigation();
  const [openDialog, setOpenDialog] = useState<'type' | 'printer'>();
  /** The search under way. Whoever asks meanwhile waits for it, too. */
  const runningSearch = useRef<ReturnType<typeof findPrinters>>(undefined);
  const [isSearching, setSearching] = useState(false);
  const openPrintPage = () => {
    setOpenDialog(undefined);
    push('/task/ee/count');
  };

  async function searchPrinters(id: string) {
    setSearching(true);
    const found = await findPrinters(id);
    setSearching(false);
    runningSearch.current = undefined;
    if (!found) return undefined;
    setMobilePrinters({ ...found, store: id });
    handleAnalytics('TAREF_EE_TIP_MOVEL');
    return found;
  }

  /** Looks once for the store's printers (`mobilePrinters` has no other's). Gives whether they are known. */
  async function checkPrinters(): Promise<boolean> {
    const id = store?.Loja.id;
    if (!id) return false;
    if (mobilePrinters) return true;
    runningSearch.current ??= searchPrinters(id);
    return (await runningSearch.current) !== undefined;
  }

  /** For the dialog with the kinds of printers, which has set the printer type by then. */
  async function chooseMobile() {
    setOpenDialog('printer');
    const areKnown = await checkPrinters();
    // After a failed search the user can choose the other type. A dialog that they have closed stays closed.
    if (!areKnown) setOpenDialog((now) => now && 'type');
  }

  async function start() {
    const method = getPrintMethod(store?.Loja);
    if (method === 'either') return setOpenDialog('type');
    setPrinterType(method);
    if (method === 'pricefy') return openPrintPage();
    setOpenDialog('printer');
    await checkPrinters(); // if there are none, the dialog says so
  }
  return {
    openDialog,
    setOpenDialog,
    isSearching,
    start,
    chooseMobile,
    openPrintPage,
  };
}

export type PrinterChoice = ReturnType<typeof usePrinterChoice>;
