import { barcodeScanner, camera, normalizeCode } from '@mobile/platform';
import { useEffect, useRef } from 'react';
import { searchByKey } from '../invoices/search-nf';
import { type PageStore, VIEW } from '../page-store';

/** Whoever has read the code by then never sees the camera's overlay. */
const OVERLAY_DELAY_MS = 1000;

async function askForCamera() {
  if (!(await barcodeScanner.hasPermission())) await camera.requestPermission();
}

/**
 * Reads the access keys of invoices, printed in Code 128, with the camera. Where there is no camera, or it isn't
 * allowed, they are typed.
 */
export function useCameraReading(page: PageStore) {
  /** What an older reading delivers is dropped: the user has left it. */
  const latestReadingId = useRef(0);

  async function stop() {
    latestReadingId.current++;
    await barcodeScanner.stop();
  }

  useEffect(() => {
    // If an iPhone had to reload the page, the camera may still be on from before.
    void barcodeScanner.stop();
    void askForCamera();
    return () => {
      latestReadingId.current++;
      void barcodeScanner.stop();
    };
  }, []);

  function showManualEntry() {
    void stop();
    page.set({ addNewItem: true, readingType: 'manual', mode: VIEW.list });
  }

  async function read() {
    const id = ++latestReadingId.current;
    const isCurrent = () => id === latestReadingId.current;
    if (!(await barcodeScanner.hasPermission())) return showManualEntry();
    if (!isCurrent()) return;
    const showOverlay = () => isCurrent() && page.set({ mode: VIEW.camera });
    const timer = setTimeout(showOverlay, OVERLAY_DELAY_MS);
    try {
      // After an unreadable code, the next one may be the invoice's.
      const code = await barcodeScanner.read(['CODE_128'], Boolean, { ignoresUnreadable: true });
      if (!isCurrent()) return;
      const key = normalizeCode(code);
      clearTimeout(timer);
      await stop();
      page.set({ mode: VIEW.list });
      await searchByKey(page, key);
    } catch (error) {
      console.error('Error when opening the camera: ', error);
      if (isCurrent()) showManualEntry();
    }
  }

  /** For one more invoice, once the list has some. */
  function handleAddNewScan() {
    page.set({ addNewItem: true });
    void read();
  }

  /** Whoever fills in a form or adds one more invoice gets back to the list. */
  function backToListOr(leavePage: () => void) {
    void stop();
    const { addNewItem: isAdding, mode } = page.get();
    const isForm = mode === VIEW.driverForm || mode === VIEW.startReceivingForm;
    if (isAdding || isForm) page.set({ addNewItem: false, mode: VIEW.list });
    else leavePage();
  }

  return { read, handleAddNewScan, showManualEntry, backToListOr };
}
