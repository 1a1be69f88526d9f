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

test('a code that can’t be read gives an empty text, and the next read starts anew', async () => {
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

/** What is in sight, for how many milliseconds, and how many the phone needs for a picture. */
type Sight = [displayValue: string, time: number, every?: number];

test.each<[string, Sight[], string | undefined]>([
  ['stays in sight', [['', 2500]], ''],
  [
    'is beside a product’s code that takes its time',
    [
      ['', 1900],
      [EAN, 100],
    ],
    EAN,
  ],
  [
    'is beside a product’s code that a slow phone takes long to read',
    [
      ['', 3600, 300],
      [EAN, 300, 300],
    ],
    EAN,
  ],
  [
    'comes into sight now and then',
    [
      ['', 500],
      ['none', 1500],
      ['', 500],
      ['none', 3000],
      ['', 500],
    ],
    undefined,
  ],
  [
    'is beside a link',
    [
      ['', 1500],
      [LINK, 100],
      ['', 1500],
    ],
    undefined,
  ],
])('while a number is expected, a code without a text that %s', async (_, sights, outcome) => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const onCode = vi.fn();
  void barcodeScanner.read(undefined, (code) => /^\d+$/.test(code)).then(onCode);
  await isScanning();
  for (const [displayValue, time, every = 100] of sights) {
    for (let passed = 0; passed < time; passed += every) {
      if (displayValue !== 'none') show(displayValue);
      vi.advanceTimersByTime(every);
    }
  }
  await Promise.resolve();
  expect(onCode.mock.calls).toEqual(outcome === undefined ? [] : [[outcome]]);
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
