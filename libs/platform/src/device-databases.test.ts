import { beforeEach, expect, test, vi } from 'vitest';

/** A process that keeps databases, as one page or frame reaches it. */
const processThat = (fails?: string) => ({
  open() {
    const error = fails ? new DOMException(fails, 'UnknownError') : null;
    const opening = Object.assign(new EventTarget(), { error });
    queueMicrotask(() => opening.dispatchEvent(new Event(fails ? 'error' : 'success')));
    return opening;
  },
});

const LOST = 'Connection to Indexed Database server lost. Refresh the page to try again';
const frames: { contentWindow: { indexedDB: ReturnType<typeof processThat> } }[] = [];
let next = processThat();

beforeEach(() => {
  vi.resetModules();
  frames.length = 0;
  vi.stubGlobal('document', {
    createElement: () => ({ contentWindow: { indexedDB: next } }),
    body: { append: (frame: (typeof frames)[number]) => frames.push(frame) },
  });
  return () => vi.unstubAllGlobals();
});

/** How each of some openings ends that begin together. */
async function openAll() {
  const { deviceDatabases } = await import('./device-databases');
  const ends = ['daily', 'summary', 'texts'].map(
    (name) =>
      new Promise((resolve) => {
        const opening = deviceDatabases.open(name);
        for (const end of ['success', 'error']) {
          opening.addEventListener(end, () => resolve(end));
        }
      }),
  );
  return new Set(await Promise.all(ends));
}

test.each([
  [LOST, 1],
  ['An internal error was encountered in the Indexed Database server', 1],
  ['Unable to open database file on disk', 0],
])('"%s" makes %i frames, however many databases it is about', async (words, count) => {
  vi.stubGlobal('indexedDB', processThat(words));
  next = processThat();
  expect(await openAll()).toEqual(new Set(['error']));
  expect(frames).toHaveLength(count);
  expect(await openAll()).toEqual(new Set([count ? 'success' : 'error']));
  expect(frames).toHaveLength(count);
});

test('if the process of a frame ends, too, another frame takes its place', async () => {
  vi.stubGlobal('indexedDB', processThat(LOST));
  next = processThat(LOST);
  await openAll();
  next = processThat();
  await openAll();
  expect(await openAll()).toEqual(new Set(['success']));
  expect(frames).toHaveLength(2);
});
