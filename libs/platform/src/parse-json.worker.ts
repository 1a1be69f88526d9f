import { parseJsonOrText } from './parse-json';

/** The worker of `parseInWorker`. */
addEventListener('message', async ({ data }: MessageEvent<Blob>) =>
  postMessage(parseJsonOrText(await data.text())),
);
