import { barcodeScanner, camera, tidyCode } from '@mobile/platform';
import { useEffect, useRef } from 'react';
import { searchByKey } from '../invoices/search-nf';
import type { Page } from '../page-state';

/** Quick readers never see the overlay. */
const UNTIL_OVERLAY = 1000;

async function askForCamera() {
  if (!(await barcodeScanner.hasPermission())) await camera.askPermission();
}

/** Reads access keys with the camera. Where there is none, or none is allowed, the invoice is typed. */
export function useCameraReading(page: Page) {
  const reading = useRef(0);

  /** What a reading that was left still delivers is of no interest. */
  async function stop() {
    reading.current++;
    await barcodeScanner.stop();
  }

  useEffect(() => {
    // An iPhone that had to load the page anew may still read for the one before.
    void barcodeScanner.stop();
    void askForCamera();
    return () => {
      reading.current++;
      void barcodeScanner.stop();
    };
  }, []);

  function showManualEntry() {
    void stop();
    page.set({
      addNewItem: true,
      manualEntry: true,
      readingType: 'manual',
      mode: 'PAGE_PROTOCOL',
    });
  }

  async function read() {
    const own = ++reading.current;
    const isUnderWay = () => own === reading.current;
    if (!(await barcodeScanner.hasPermission())) return showManualEntry();
    if (!isUnderWay()) return;
    page.set({ manualEntry: false });
    const timer = setTimeout(
      () => isUnderWay() && page.set({ mode: 'PAGE_LOADED' }),
      UNTIL_OVERLAY,
    );
    try {
      const key = tidyCode(await barcodeScanner.read(['CODE_128']));
      // The overlay stays until the user leaves it.
      if (!key || !isUnderWay()) return;
      clearTimeout(timer);
      await stop();
      page.set({ key, mode: 'PAGE_PROTOCOL' });
      await searchByKey(page, key);
    } catch (error) {
      console.error('Error when opening the camera: ', error);
      if (isUnderWay()) showManualEntry();
    }
  }

  function handleAddNewScan() {
    page.set({ addNewItem: true });
    void read();
  }

  /** From adding one more invoice, or from a form, back to the list, else out of the page. */
  function leave(otherwise: () => void) {
    void stop();
    const { addNewItem, mode } = page.get();
    const isForm = mode === 'GENERATE_PROTOCOL' || mode === 'TAXPORTAL';
    if (addNewItem || isForm) page.set({ addNewItem: false, mode: 'PAGE_PROTOCOL' });
    else otherwise();
  }

  return { read, handleAddNewScan, showManualEntry, leave };
}
