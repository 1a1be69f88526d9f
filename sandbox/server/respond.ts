import type { Request, Response } from 'express';
import { Answer, Refusal } from './answer';
import type { Received } from './call';
import type { Fault } from './faults';

const sleep = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Puts one answer on its way, as late and as broken as was asked for. */
export async function respond(
  response: Response,
  answer: unknown,
  { latency = 0, fault }: { latency?: number; fault?: Fault } = {},
): Promise<void> {
  if (latency) await sleep(latency);
  if (fault?.ending === 'silence') return;
  if (fault?.ending === 'cut') return cut(response);
  // On a line that was used before, browsers and Android's own client then send the call again by themselves.
  if (fault?.ending === 'cut before') return void response.socket?.destroy();
  if (answer instanceof Answer) {
    response.status(answer.status).set(answer.headers).type(answer.type).send(answer.body);
  } else if (answer instanceof Refusal) {
    response.status(answer.status);
    send(response, answer.body);
  } else send(response, answer);
}

/** The connection ends once the answer has begun: the app always hears of it. */
function cut(response: Response): void {
  response.writeHead(200, { 'content-length': 1 }).flushHeaders();
  response.socket?.end();
}

function send(response: Response, body: unknown): void {
  if (body === undefined) response.end();
  else response.type('json').send(JSON.stringify(body));
}

/** The answer that a fault puts in place of the true one; a text goes out as it is. */
export function faultyAnswer({ status = 200, body }: Fault): unknown {
  if (typeof body !== 'string') return new Refusal(status, body);
  return new Answer(body, body.startsWith('<') ? 'text/html' : 'application/json', status);
}

export const originOf = (request: Request) => `${request.protocol}://${request.get('host')}`;

/** The call as tests read it later, with those that are still running. */
export function noteCall(request: Request, running: Iterable<Received>): Received {
  const { method, query, headers, body } = request;
  const path = readable(request.baseUrl + request.path);
  return { method, path, query, headers, body, alongside: [...running] };
}

function readable(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
