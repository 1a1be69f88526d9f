import type { BarcodeFormat } from '@capacitor-mlkit/barcode-scanning';
import { isNativePhone, platformName } from './device';
import { letCameraShowThrough } from './see-through';

/**
 * Milliseconds for which an unreadable code has to stay in sight before it counts as one. Phones report an unreadable
 * code at once, but a readable one only when they have seen it ten times.
 */
const UNREADABLE_AFTER_MS = 2000;
/**
 * The fewest pictures that have to show the unreadable code in that time. Slow phones take longer for ten pictures, and
 * some pictures are blurred.
 */
const FEWEST_PICTURES = 20;
/**
 * If a code isn't reported for so many milliseconds, it is out of sight. Phones report what they see many times a
 * second.
 */
const OUT_OF_SIGHT_AFTER_MS = 1000;

const loadScanner = () => import('@capacitor-mlkit/barcode-scanning');

/** The number of the newest reading. Older readings deliver no codes any more. */
let reading = 0;
/**
 * Whether the camera may be on. An iPhone sometimes ends the page and loads it again while the camera goes on, so there
 * it may be on from the start.
 */
let running = platformName() === 'ios';
/** Starts and stops take turns, so that a quick way out never leaves the camera running. */
let turn: Promise<unknown> = Promise.resolve();

type IsSought = (code: string) => boolean;

/** Tells whether an unreadable code has stayed in sight, without a readable one beside it. */
function watchUnreadable() {
  let since = 0;
  let last = 0;
  let pictures = 0;
  return (codes: (string | undefined)[]): boolean => {
    const now = performance.now();
    if (codes.some(Boolean) || now - last > OUT_OF_SIGHT_AFTER_MS) {
      since = now;
      pictures = 0;
    }
    last = now;
    pictures++;
    return now - since >= UNREADABLE_AFTER_MS && pictures >= FEWEST_PICTURES;
  };
}

async function start(
  id: number,
  formats: BarcodeFormat[] | undefined,
  isSought: IsSought | undefined,
  onCode: (code: string) => void,
) {
  await halt();
  if (id !== reading) return;
  const { BarcodeScanner } = await loadScanner();
  running = true;
  const isUnreadable = watchUnreadable();
  await BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => {
    const codes = barcodes.map(({ displayValue }) => displayValue);
    const found = isSought ? codes.find((it) => it !== undefined && isSought(it)) : codes[0];
    // An empty text stands for an unreadable code. If every code is wanted, it counts at once.
    const code = found ?? (!isSought || isUnreadable(codes) ? '' : undefined);
    if (id === reading && code !== undefined) onCode(code);
  });
  letCameraShowThrough(true);
  await BarcodeScanner.startScan({ formats });
}

async function halt() {
  if (!running) return;
  running = false;
  letCameraShowThrough(false);
  const { BarcodeScanner } = await loadScanner();
  await BarcodeScanner.removeAllListeners();
  await BarcodeScanner.stopScan();
}

/** Reads codes with the phone's camera, whose picture shows through the page. In a browser the user types them. */
export const barcodeScanner = {
  async hasPermission(): Promise<boolean> {
    if (!isNativePhone()) return false;
    const { BarcodeScanner } = await loadScanner();
    return (await BarcodeScanner.checkPermissions()).camera === 'granted';
  },

  /** Whether the phone has a camera at all. */
  async isSupported(): Promise<boolean> {
    const { BarcodeScanner } = await loadScanner();
    return (await BarcodeScanner.isSupported()).supported;
  },

  /**
   * Gives the first code in sight, or an empty text if it can't be read. The camera stays on until `stop`. Raises when
   * the camera doesn't start.
   * @param formats the kinds of codes to look for; all kinds if missing
   * @param isSought whether a code is wanted. Others are ignored. An unreadable code counts only after a while, since a
   *   wanted one may appear beside it
   */
  read(formats?: `${BarcodeFormat}`[], isSought?: IsSought): Promise<string> {
    reading += 1;
    const id = reading;
    return new Promise((resolve, reject) => {
      const started = turn.then(() =>
        start(id, formats as BarcodeFormat[] | undefined, isSought, resolve),
      );
      turn = started.catch(reject);
    });
  },

  async stop(): Promise<void> {
    reading += 1;
    const stopped = turn.then(halt);
    turn = stopped.catch(() => undefined);
    await stopped;
  },
};
