import type { InsideAsk } from '@mobile/platform';

/**
 * `from(TasksClient).findTasksByQuery(query)`: a client's questions can be asked in no other way.
 * @param end for who gives up waiting: what goes on holds one of the few connections that a browser has to a service
 */
export type From = <Client>(client: Client, end?: AbortSignal) => Client & InsideAsk;

/** For those who see to it that the answers are renewed. */
export const from = ((client: object, end?: AbortSignal) =>
  end ? Object.create(client, { end: { value: end } }) : client) as From;

/** Why something needs no care, in a sentence for whoever reads the call. */
export interface Because {
  because: string;
}

/**
 * Phones stay on for weeks, and what a page keeps grows old. `useAnswer` and `useLookUp` renew it. Here an answer is
 * asked for that doesn't grow old: nobody keeps it, or it must stay as it was.
 */
export const askOnce = <Answer>(_: Because, ask: (from: From) => Answer): Answer => ask(from);
