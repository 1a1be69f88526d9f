import type { BarcodeFormat } from '@capacitor-mlkit/barcode-scanning';
import { isNativePhone, platformName } from './device';
import { letCameraShowThrough } from './see-through';

/**
 * Milliseconds for which a code without a text has to stay in sight until it counts as unreadable. Phones report such a
 * code at once, and a readable one only when they have seen it ten times.
 */
const UNTIL_UNREADABLE = 2000;
/** Pictures that have to show it meanwhile. Slow phones need longer for ten of them, and not every one is sharp. */
const FEWEST_PICTURES = 20;
/**
 * Milliseconds without a report, after which a code is out of sight. Phones report what they see many times a second.
 */
const UNTIL_GONE = 1000;

const loadScanner = () => import('@capacitor-mlkit/barcode-scanning');

/** The number of the newest reading. Older ones deliver nothing any more. */
let reading = 0;
/**
 * Whether the camera may be on. On an iPhone it may be from the start: when the phone had to end the page and loads it
 * anew, the camera goes on behind it.
 */
let running = platformName() === 'ios';
/** Starts and stops take turns, so that a quick way out never leaves the camera running. */
let turn: Promise<unknown> = Promise.resolve();

type IsSought = (code: string) => boolean;

/** Tells whether a code without a text has stayed in sight, and none that can be read has appeared beside it. */
function watchUnreadable() {
  let since = 0;
  let last = 0;
  let pictures = 0;
  return (codes: (string | undefined)[]): boolean => {
    const now = performance.now();
    if (codes.some(Boolean) || now - last > UNTIL_GONE) {
      since = now;
      pictures = 0;
    }
    last = now;
    pictures++;
    return now - since >= UNTIL_UNREADABLE && pictures >= FEWEST_PICTURES;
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

/** Reads codes with the camera, whose picture shows through the page. Browsers have none: there one types. */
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
   * The first code in sight, or an empty text when it can't be read. The camera goes on until `stop`, after which
   * nothing is delivered any more. Raises when the camera doesn't start.
   * @param formats none means all that the phone knows
   * @param isSought whether a code is the one that is sought. Others are passed over, and so, for a while, is what can't
   *   be read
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
