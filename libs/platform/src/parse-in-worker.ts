import { parseJsonOrText } from './parse-json';

/** A smaller answer is parsed faster than a worker starts. */
const WORKER_MIN_BYTES = 1_000_000;

/** The worker's own code may still have to be loaded. */
const WORKER_TIMEOUT_MS = 10_000;

/** On the page, parsing a large answer would take a phone seconds, in which no tap would work. */
export async function parseInWorker(body: Blob): Promise<unknown> {
  if (body.size < WORKER_MIN_BYTES) return parseJsonOrText(await body.text());
  let reader: Worker | undefined;
  try {
    reader = new Worker(new URL('./parse-json.worker.ts', import.meta.url), { type: 'module' });
    return await parseWith(reader, body);
  } catch {
    return parseJsonOrText(await body.text());
  } finally {
    reader?.terminate();
  }
}

const parseWith = (reader: Worker, body: Blob) =>
  new Promise<unknown>((resolve, reject) => {
    setTimeout(reject, WORKER_TIMEOUT_MS);
    reader.onmessage = ({ data }) => resolve(data);
    reader.onmessageerror = reject;
    reader.onerror = reject;
    reader.postMessage(body);
  });
