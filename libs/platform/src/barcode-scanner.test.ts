import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { barcodeScanner } from './barcode-scanner';

type Listener = (event: { barcodes: { displayValue: string }[] }) => void;

const phone = vi.hoisted(() => ({
  log: [] as string[],
  listeners: [] as Listener[],
  refuse: undefined as Error | undefined,
}));

vi.mock('@capacitor-mlkit/barcode-scanning', () => ({
  BarcodeScanner: {
    addListener: async (_: string, listener: Listener) => void phone.listeners.push(listener),
    removeAllListeners: async () => void phone.listeners.splice(0),
    startScan: async ({ formats }: { formats?: string[] }) => {
      phone.log.push(`start ${formats ?? 'all'}`);
      if (phone.refuse) throw phone.refuse;
    },
    stopScan: async () => void phone.log.push('stop'),
  },
}));

const body = { style: { background: '' }, toggleAttribute: vi.fn() };
vi.stubGlobal('document', { body });

const isScanning = () => vi.waitFor(() => expect(phone.listeners).toHaveLength(1));
const show = (displayValue?: string) => {
  const barcodes = displayValue === undefined ? [] : [{ displayValue }];
  for (const listener of phone.listeners) listener({ barcodes });
};

beforeEach(async () => {
  phone.refuse = undefined;
  await barcodeScanner.stop();
  phone.log = [];
});

test('reads the first code in sight, and shows the camera until it is stopped', async () => {
  const code = barcodeScanner.read(['CODE_128']);
  await isScanning();
  show('789');
  show('790');
  expect(await code).toBe('789');
  expect(body.style.background).toBe('transparent');
  await barcodeScanner.stop();
  expect(body.style.background).toBe('');
  expect(phone.log).toEqual(['start CODE_128', 'stop']);
});

test('a code that can’t be read gives an empty text, and the next read starts again', async () => {
  const first = barcodeScanner.read();
  await isScanning();
  show();
  expect(await first).toBe('');
  const second = barcodeScanner.read();
  await vi.waitFor(() => expect(phone.log).toEqual(['start all', 'stop', 'start all']));
  show('789');
  expect(await second).toBe('789');
});

const LINK = 'https://example.com';
const EAN = '7891000100103';

/** What the camera sees for some time. */
interface Sight {
  /** The text of the code in sight. It is empty for an unreadable code, and missing when there is no code. */
  code?: string;
  /** Milliseconds for which the code stays in sight. */
  lasts: number;
  /** Milliseconds that the phone needs for each picture. */
  perPicture?: number;
}

interface Scan {
  what: string;
  sights: Sight[];
  /** What `read` gives. It is missing while `read` goes on looking. */
  given?: string;
}

test.each<Scan>([
  {
    what: 'a code that stays unreadable gives an empty text',
    sights: [{ code: '', lasts: 2500 }],
    given: '',
  },
  {
    what: 'a product’s code is given, though an unreadable code beside it was seen first',
    sights: [
      { code: '', lasts: 1900 },
      { code: EAN, lasts: 100 },
    ],
    given: EAN,
  },
  {
    what: 'a product’s code is given, though a slow phone takes long to read it',
    sights: [
      { code: '', lasts: 3600, perPicture: 300 },
      { code: EAN, lasts: 300, perPicture: 300 },
    ],
    given: EAN,
  },
  {
    what: 'an unreadable code that comes into sight now and then is ignored',
    sights: [
      { code: '', lasts: 500 },
      { lasts: 1500 },
      { code: '', lasts: 500 },
      { lasts: 3000 },
      { code: '', lasts: 500 },
    ],
  },
  {
    what: 'an unreadable code beside a link is ignored',
    sights: [
      { code: '', lasts: 1500 },
      { code: LINK, lasts: 100 },
      { code: '', lasts: 1500 },
    ],
  },
])('while a number is expected: $what', async ({ sights, given }) => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const onCode = vi.fn();
  void barcodeScanner.read(undefined, (code) => /^\d+$/.test(code)).then(onCode);
  await isScanning();
  for (const { code, lasts, perPicture = 100 } of sights) {
    for (let passed = 0; passed < lasts; passed += perPicture) {
      if (code !== undefined) show(code);
      vi.advanceTimersByTime(perPicture);
    }
  }
  await Promise.resolve();
  expect(onCode.mock.calls).toEqual(given === undefined ? [] : [[given]]);
});

test('the camera goes on until a code can be read, if unreadable ones are to be ignored', async () => {
  const code = barcodeScanner.read(undefined, undefined, { ignoresUnreadable: true });
  await isScanning();
  show('');
  show('789');
  expect(await code).toBe('789');
  expect(phone.log).toEqual(['start all']);
});

test('a user who leaves while the camera starts leaves no camera running', async () => {
  const code = vi.fn();
  barcodeScanner.read().then(code);
  await barcodeScanner.stop();
  expect(phone.log.at(-1)).not.toBe('start all');
  expect(phone.listeners).toEqual([]);
  expect(code).not.toHaveBeenCalled();
});

test("a camera that doesn't start says so, and may start the next time", async () => {
  phone.refuse = new Error('No camera');
  await expect(barcodeScanner.read()).rejects.toThrow('No camera');
  phone.refuse = undefined;
  const code = barcodeScanner.read();
  await vi.waitFor(() => expect(phone.log).toEqual(['start all', 'stop', 'start all']));
  show('789');
  expect(await code).toBe('789');
});
