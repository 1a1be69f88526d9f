import type { ReadPermit } from '@mobile/platform';

/**
 * `readFrom(TasksClient).findTasksByQuery(query)`: the only way to read from a service.
 * @param signal ends the call when nobody waits for it any more. A call that goes on holds one of the few connections
 *   that a browser has to a service
 */
export type ReadFrom = <Client>(client: Client, signal?: AbortSignal) => Client & ReadPermit;

/**
 * For the hooks of this library that refresh what they read. All other code gets its `readFrom` from such a hook or
 * from `fetchOnce`. The clients find the signal under the name `signal`.
 */
export const readFrom = ((client: object, signal?: AbortSignal) =>
  signal ? Object.create(client, { signal: { value: signal } }) : client) as ReadFrom;

/** Why the usual precaution isn't needed here, in a sentence for the reader of the code. */
export interface Because {
  because: string;
}

/**
 * Fetches data that needs no refresh: nobody keeps it, or it must stay as it was. All other data grows old, since
 * phones stay on for weeks: `useFetch` and `useLazyFetch` refresh it.
 */
export const fetchOnce = <Answer>(_: Because, fetch: (readFrom: ReadFrom) => Answer): Answer =>
  fetch(readFrom);
