import type { ReadPermit } from '@mobile/platform';

/**
 * `readFrom(TasksClient).findTasksByQuery(query)`: the only way to read from a service.
 * @param signal ends a call that nobody waits for any more: it would hold one of the few connections that a browser has
 *   to a service
 */
export type ReadFrom = <Client>(client: Client, signal?: AbortSignal) => Client & ReadPermit;

/**
 * For this library's hooks that refresh what they read. All other code gets its `readFrom` from one of them or from
 * `fetchOnce`. Clients find the signal as `signal`.
 */
export const readFrom = ((client: object, signal?: AbortSignal) =>
  signal ? Object.create(client, { signal: { value: signal } }) : client) as ReadFrom;

/** Why the usual precaution isn't needed here, or not possible, in a sentence for the reader of the code. */
export interface Because {
  because: string;
}

/**
 * Fetches data that needs no refresh: nobody keeps it, or it must stay as it was. `useFetch` and `useLazyFetch` refresh
 * all other data.
 */
export const fetchOnce = <Answer>(_: Because, fetch: (readFrom: ReadFrom) => Answer): Answer =>
  fetch(readFrom);
