import type { InsideAsk } from '@mobile/platform';

/**
 * `from(TasksClient).findTasksByQuery(query)`: the only way to call a client's questions.
 * @param end ends the call when nobody waits for it any more. A call that goes on holds one of the few connections that
 *   a browser has to a service
 */
export type From = <Client>(client: Client, end?: AbortSignal) => Client & InsideAsk;

/**
 * For the hooks of this library that renew the answers. All other code gets its `from` by such a hook or by `askOnce`. The
 * clients find the signal under the name `end`.
 */
export const from = ((client: object, end?: AbortSignal) =>
  end ? Object.create(client, { end: { value: end } }) : client) as From;

/** Why the usual precaution isn't needed here, in a sentence for the reader of the code. */
export interface Because {
  because: string;
}

/**
 * Asks for an answer that doesn't have to be renewed: nobody keeps it, or it must stay as it was. All other answers
 * grow old, since phones stay on for weeks: `useAnswer` and `useLookUp` renew them.
 */
export const askOnce = <Answer>(_: Because, ask: (from: From) => Answer): Answer => ask(from);
