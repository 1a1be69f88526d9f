import { useNavigation } from '@mobile/feature-kit';
import { findPrinters } from '@mobile/material-consult-source';
import { useState } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { printingOf } from './printing-of-store';

/** From chosen products to how they are printed, and on to their quantities. */
export function usePrinterChoice() {
  const { store, mobilePrinters, setMobilePrinters, setPrinterType, handleAnalytics } = useTaskEE();
  const { push } = useNavigation();
  const [open, setOpen] = useState<'type' | 'printer'>();
  const goOn = () => {
    setOpen(undefined);
    push('/task/ee/count');
  };

  /** Whether there is one to choose. */
  async function checkPrinters(): Promise<boolean> {
    const id = store?.Loja.id;
    if (!id) return false;
    if (mobilePrinters) return true;
    const found = await findPrinters(id);
    if (!found) return false;
    setMobilePrinters({ ...found, store: id });
    handleAnalytics('TAREF_EE_TIP_MOVEL');
    return true;
  }

  async function chooseMobile() {
    setOpen(undefined);
    const hasPrinters = await checkPrinters();
    if (hasPrinters) setPrinterType('mobile');
    setOpen(hasPrinters ? 'printer' : 'type');
  }

  async function begin() {
    const printing = printingOf(store?.Loja);
    if (printing === 'either') return setOpen('type');
    setPrinterType(printing);
    if (printing === 'pricefy') return goOn();
    await checkPrinters();
    setOpen('printer');
  }
  return { open, setOpen, begin, chooseMobile, goOn };
}

export type PrinterChoice = ReturnType<typeof usePrinterChoice>;
