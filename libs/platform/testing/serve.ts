import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { onTestFinished } from 'vitest';

export interface Received {
  method?: string;
  url?: string;
  headers: IncomingMessage['headers'];
  body: string;
}

interface Answer {
  status?: number;
  body?: unknown;
  type?: string;
  /** The body never ends. */
  unfinished?: boolean;
}

/** A real service for one test, which notes each call. Where `answer` gives nothing, the call never gets an answer. */
export async function serve(answer: (call: Received) => Answer | undefined) {
  const calls: Received[] = [];
  const server = createServer(async (request, response) => {
    const chunks: Buffer[] = [];
    for await (const chunk of request) chunks.push(chunk);
    const { method, url, headers } = request;
    const call = { method, url, headers, body: Buffer.concat(chunks).toString() };
    calls.push(call);
    const given = answer(call);
    if (!given) return;
    const { status = 200, body = '', type, unfinished } = given;
    response.setHeader('Access-Control-Allow-Origin', '*');
    response.writeHead(status, type ? { 'Content-Type': type } : {});
    response.write(typeof body === 'string' ? body : JSON.stringify(body));
    if (!unfinished) response.end();
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const close = () => {
    server.closeAllConnections();
    server.close();
  };
  onTestFinished(close);
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}`, calls, close };
}
