import { sleep } from '@mobile/ondra-br-common-components';

/** The longest stretch of work without a pause, in milliseconds. */
const MAX_BLOCKING_MS = 80;

/** Does long work with pauses in which the app can draw and answer: phones end an app that stays silent. */
export async function runInChunks<Item>(items: Iterable<Item>, work: (item: Item) => void) {
  let start = performance.now();
  for (const item of items) {
    work(item);
    if (performance.now() - start < MAX_BLOCKING_MS) continue;
    await sleep(0);
    start = performance.now();
  }
}
