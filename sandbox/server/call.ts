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
  /** What was still unanswered as this came in. */
  alongside: Received[];
}

/** What a route is given to answer from. */
export interface Call extends Received {
  world: World;
  params: Record<string, string>;
  /** Whose access token came along; asking for it refuses a call without a valid one. */
  readonly user: Person;
  /** Where the caller reaches this server. */
  origin: string;
  /** Runs soon after the answer has gone out. */
  afterwards(work: () => void): void;
}

type Method = 'GET' | 'HEAD' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
export type Routes = Partial<Record<`${Method} /${string}`, (call: Call) => unknown>>;

/**
 * A service of the group: routes by who may call them. A route's result goes out as JSON, nothing at all as a
 * body of length 0.
 */
export interface Service {
  base: string;
  /** For people's eyes, pages and pictures: never slowed, broken or recorded. */
  pages?: Routes;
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
