import type { ReadPermit } from '@mobile/platform';

/**
 * `readFrom(TasksClient).findTasksByQuery(query)`: the only way to call a client's questions.
 * @param signal ends the call when nobody waits for it any more. A call that goes on holds one of the few connections
 *   that a browser has to a service
 */
export type ReadFrom = <Client>(client: Client, signal?: AbortSignal) => Client & ReadPermit;

/**
 * For the hooks of this library that renew the answers. All other code gets its `readFrom` by such a hook or by
 * `fetchOnce`. The clients find the signal under the name `signal`.
 */
export const readFrom = ((client: object, signal?: AbortSignal) =>
  signal ? Object.create(client, { signal: { value: signal } }) : client) as ReadFrom;

/** Why the usual precaution isn't needed here, in a sentence for the reader of the code. */
export interface Because {
  because: string;
}

/**
 * Asks for an answer that doesn't have to be renewed: nobody keeps it, or it must stay as it was. All other answers
 * grow old, since phones stay on for weeks: `useFetch` and `useLazyFetch` renew them.
 */
export const fetchOnce = <Answer>(_: Because, fetch: (readFrom: ReadFrom) => Answer): Answer =>
  fetch(readFrom);
