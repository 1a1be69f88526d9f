import { parseJson } from './parse-json';

addEventListener('message', async ({ data }: MessageEvent<Blob>) =>
  postMessage(parseJson(await data.text())),
);
