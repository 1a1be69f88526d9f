import { sleep } from '@mobile/ondra-br-common-components';

/** The longest one, in ms. */
const STRETCH = 80;

/** Long work that lets the app draw and answer now and then: phones end what stays silent. */
export async function inStretches<Item>(items: Iterable<Item>, work: (item: Item) => void) {
  let start = performance.now();
  for (const item of items) {
    work(item);
    if (performance.now() - start < STRETCH) continue;
    await sleep(0);
    start = performance.now();
  }
}
