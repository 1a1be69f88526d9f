import type { IncomingHttpHeaders } from 'node:http';
import type { Person } from '../group/people';
import type { World } from './world';

/** What a service was sent, as tests read it. */
export interface Received {
  method: string;
  /** Decoded, without the query. */
  path: string;
  // biome-ignore lint/suspicious/noExplicitAny: whatever a client sends
  query: Record<string, any>;
  headers: IncomingHttpHeaders;
  // biome-ignore lint/suspicious/noExplicitAny: whatever a client sends
  body: any;
  /** The calls that were still unanswered when this one came in. */
  alongside: Received[];
}

/** What a route is given to answer from. */
export interface Call extends Received {
  world: World;
  params: Record<string, string>;
  /** The person whose access token came along. Reading this refuses a call that has no valid one. */
  readonly user: Person;
  /** Where the caller reaches this server. */
  origin: string;
  /** Runs soon after the answer has gone out. */
  afterwards(work: () => void): void;
}

type Method = 'GET' | 'HEAD' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
export type Routes = Partial<Record<`${Method} /${string}`, (call: Call) => unknown>>;

/**
 * A stand-in for a service: its routes, sorted by who may call them. What a route returns goes out as JSON. If it
 * returns nothing, the answer is empty.
 */
export interface Service {
  /** Begins all its addresses, as `.env.sandbox` tells them to the app. */
  base: string;
  /** Pages and pictures. Faults don't touch them, and tests don't find them among the calls received. */
  pages?: Routes;
  /** For everybody. */
  open?: Routes;
  /** With a valid access token. */
  bearer?: Routes;
  /** With the gateway's key. */
  key?: Routes;
  /** With both. */
  keyAndBearer?: Routes;
  /** The setting that holds the key, where it isn't the gateway's usual one. */
  keyName?: string;
}
