import type { Request, Response } from 'express';
import type { MockResponse } from './response-mocks';
import { HttpError, RawResponse } from './responses';
import type { ReceivedRequest } from './service';

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** @param result what the service's route has returned */
export async function respond(
  response: Response,
  result: unknown,
  { latency = 0, failure }: { latency?: number; failure?: MockResponse['failure'] } = {},
): Promise<void> {
  if (latency) await sleep(latency);
  if (failure === 'no response') return;
  if (failure === 'interrupted response') return interrupt(response);
  // On a line that was used before, browsers and Android's own client then send the call again by themselves.
  if (failure === 'connection reset') return void response.socket?.destroy();
  if (result instanceof RawResponse) {
    response.status(result.status).set(result.headers).type(result.type).send(result.body);
  } else if (result instanceof HttpError) {
    response.status(result.status);
    sendJson(response, result.body);
  } else sendJson(response, result);
}

/** The connection ends once the response has begun: the app always hears of it. */
function interrupt(response: Response): void {
  response.writeHead(200, { 'content-length': 1 }).flushHeaders();
  response.socket?.end();
}

function sendJson(response: Response, body: unknown): void {
  if (body === undefined) response.end();
  else response.type('json').send(JSON.stringify(body));
}

export function mockedResult({ status = 200, body }: MockResponse): unknown {
  // Also for a success: `HttpError` is what has a status and a JSON body.
  if (typeof body !== 'string') return new HttpError(status, body);
  return new RawResponse(body, body.startsWith('<') ? 'text/html' : 'application/json', status);
}

export const originOf = (request: Request) => `${request.protocol}://${request.get('host')}`;

/** The request as tests read it later. `concurrent` are those that have no response yet. */
export function recordRequest(
  request: Request,
  { concurrent }: { concurrent: Iterable<ReceivedRequest> },
): ReceivedRequest {
  const { method, query, headers, body } = request;
  const path = decodePath(request.baseUrl + request.path);
  return { method, path, query, headers, body, concurrent: [...concurrent] };
}

function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
