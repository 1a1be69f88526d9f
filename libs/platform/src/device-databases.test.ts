import { beforeEach, expect, test, vi } from 'vitest';

/**
 * The `indexedDB` of a page or a frame, behind which stands the process that keeps the databases.
 * @param fails the error with which every opening ends
 */
const databaseProcess = (fails?: string) => ({
  open() {
    const error = fails ? new DOMException(fails, 'UnknownError') : null;
    const opening = Object.assign(new EventTarget(), { error });
    queueMicrotask(() => opening.dispatchEvent(new Event(fails ? 'error' : 'success')));
    return opening;
  },
});

const LOST = 'Connection to Indexed Database server lost. Refresh the page to try again';
const frames: { contentWindow: { indexedDB: ReturnType<typeof databaseProcess> } }[] = [];
/** What the next frame that the app makes will find. */
let ofNextFrame = databaseProcess();

beforeEach(() => {
  vi.resetModules();
  frames.length = 0;
  vi.stubGlobal('document', {
    createElement: () => ({ contentWindow: { indexedDB: ofNextFrame } }),
    body: { append: (frame: (typeof frames)[number]) => frames.push(frame) },
  });
  return () => vi.unstubAllGlobals();
});

/** Opens three databases at the same time. Gives the different ends of that: "success", "error" or both. */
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

// Only a lost process needs a new frame, and one frame is enough for all databases.
test.each([
  [LOST, 1],
  ['An internal error was encountered in the Indexed Database server', 1],
  ['Unable to open database file on disk', 0],
])('after the error "%s" in three databases, %i frames are made', async (words, count) => {
  vi.stubGlobal('indexedDB', databaseProcess(words));
  ofNextFrame = databaseProcess();
  expect(await openAll()).toEqual(new Set(['error']));
  expect(frames).toHaveLength(count);
  expect(await openAll()).toEqual(new Set([count ? 'success' : 'error']));
  expect(frames).toHaveLength(count);
});

test('if the process of a frame ends, too, another frame takes its place', async () => {
  vi.stubGlobal('indexedDB', databaseProcess(LOST));
  ofNextFrame = databaseProcess(LOST);
  await openAll();
  ofNextFrame = databaseProcess();
  await openAll();
  expect(await openAll()).toEqual(new Set(['success']));
  expect(frames).toHaveLength(2);
});
