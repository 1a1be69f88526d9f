import type { BarcodeFormat } from '@capacitor-mlkit/barcode-scanning';
import { isNativePhone, platformName } from './device';
import { letCameraShowThrough } from './let-camera-show-through';

/**
 * How long an unreadable code has to stay in sight to count as one. Phones report an unreadable code at once, but a
 * readable one only when they have seen it ten times.
 */
const UNREADABLE_AFTER_MS = 2000;
/**
 * The fewest pictures that have to show the unreadable code in that time: slow phones take longer for ten pictures, and
 * some are blurred.
 */
const MIN_FRAMES = 20;
/**
 * If a code isn't reported for so many milliseconds, it is out of sight. Phones report what they see many times a
 * second.
 */
const OUT_OF_SIGHT_AFTER_MS = 1000;

const loadScanner = () => import('@capacitor-mlkit/barcode-scanning');

/** The newest reading's number. Older readings deliver no codes. */
let latestRead = 0;
/**
 * Whether the camera may be on. On an iPhone it may be on from the start: the phone sometimes reloads the page while
 * the camera goes on.
 */
let isRunning = platformName() === 'ios';
/** Starts and stops take turns, so that a quick way out never leaves the camera running. */
let queue: Promise<unknown> = Promise.resolve();

type IsWanted = (code: string) => boolean;

/** Tells whether an unreadable code has stayed in sight, without a readable one beside it. */
function createUnreadableDetector() {
  let since = 0;
  let last = 0;
  let frames = 0;
  return (codes: (string | undefined)[]): boolean => {
    const now = performance.now();
    if (codes.some(Boolean) || now - last > OUT_OF_SIGHT_AFTER_MS) {
      since = now;
      frames = 0;
    }
    last = now;
    frames++;
    return now - since >= UNREADABLE_AFTER_MS && frames >= MIN_FRAMES;
  };
}

async function startCamera(
  id: number,
  formats: BarcodeFormat[] | undefined,
  isWanted: IsWanted | undefined,
  onCode: (code: string) => void,
) {
  await stopCamera();
  if (id !== latestRead) return;
  const { BarcodeScanner } = await loadScanner();
  isRunning = true;
  const isUnreadable = createUnreadableDetector();
  await BarcodeScanner.addListener('barcodesScanned', ({ barcodes }) => {
    const codes = barcodes.map(({ displayValue }) => displayValue);
    const found = isWanted ? codes.find((seen) => seen !== undefined && isWanted(seen)) : codes[0];
    // An empty text stands for an unreadable code. Without `isWanted`, the first code in sight counts, readable or not.
    const code = found ?? (!isWanted || isUnreadable(codes) ? '' : undefined);
    if (id === latestRead && code !== undefined) onCode(code);
  });
  letCameraShowThrough(true);
  await BarcodeScanner.startScan({ formats });
}

async function stopCamera() {
  if (!isRunning) return;
  isRunning = false;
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
   * Gives the first code in sight, or an empty text if it can't be read. The camera stays on until `stop`. Throws when
   * the camera doesn't start.
   * @param formats all kinds of codes if missing
   * @param isWanted other codes are ignored. An unreadable code counts only after a while, since a wanted one may
   *   appear beside it
   * @param ignoresUnreadable an unreadable code never counts, and the camera goes on without a break
   */
  read(
    formats?: `${BarcodeFormat}`[],
    isWanted?: IsWanted,
    { ignoresUnreadable = false } = {},
  ): Promise<string> {
    latestRead += 1;
    const id = latestRead;
    return new Promise((resolve, reject) => {
      const onCode = (code: string) => {
        if (code || !ignoresUnreadable) resolve(code);
      };
      const started = queue.then(() =>
        startCamera(id, formats as BarcodeFormat[] | undefined, isWanted, onCode),
      );
      queue = started.catch(reject);
    });
  },

  async stop(): Promise<void> {
    latestRead += 1;
    const stopped = queue.then(stopCamera);
    queue = stopped.catch(() => undefined);
    await stopped;
  },
};
