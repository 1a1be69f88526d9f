import { parseJsonOrText } from './parse-json';

/** The worker of `parseInWorker`: reads the JSON of a large answer while the page goes on. */
addEventListener('message', async ({ data }: MessageEvent<Blob>) =>
  postMessage(parseJsonOrText(await data.text())),
);
