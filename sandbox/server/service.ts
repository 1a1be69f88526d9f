import type { IncomingHttpHeaders } from 'node:http';
import type { Person } from '../group/people';
import type { World } from './world';

/** A request as tests read it. */
export interface ReceivedRequest {
  method: string;
  /** Decoded, without the query. */
  path: string;
  // biome-ignore lint/suspicious/noExplicitAny: whatever a client sends
  query: Record<string, any>;
  headers: IncomingHttpHeaders;
  // biome-ignore lint/suspicious/noExplicitAny: whatever a client sends
  body: any;
  /** Those that still had no response when this one came in. */
  concurrent: ReceivedRequest[];
}

export interface ServiceRequest extends ReceivedRequest {
  world: World;
  params: Record<string, string>;
  /** The person whose access token came along. Reading this refuses a request that has no valid one. */
  readonly user: Person;
  /** This server's address, as the caller knows it. */
  origin: string;
  /** Runs soon after the response has gone out. */
  afterResponse(callback: () => void): void;
}

type Method = 'GET' | 'HEAD' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
export type Routes = Partial<Record<`${Method} /${string}`, (request: ServiceRequest) => unknown>>;

/**
 * A stand-in for a service: its routes, sorted by who may call them. What a route returns goes out as JSON; nothing
 * gives an empty response.
 */
export interface Service {
  /** Begins all its addresses, as `.env.sandbox` tells them to the app. */
  base: string;
  /** Pages and pictures, no part of what tests are about: they are neither mocked, held back nor recorded. */
  pagesAndFiles?: Routes;
  anonymous?: Routes;
  /** With a valid access token in the header. */
  withToken?: Routes;
  /** With the gateway's key. */
  withApiKey?: Routes;
  withApiKeyAndToken?: Routes;
  /** The setting that holds the key, where it isn't the gateway's usual one. */
  apiKeySetting?: string;
}
