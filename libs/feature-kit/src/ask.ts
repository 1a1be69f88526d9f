import type { InsideAsk } from '@mobile/platform';

/** `from(TasksClient).findTasksByQuery(query)`: a client's questions can be asked in no other way. */
export type From = <Client>(client: Client) => Client & InsideAsk;

/** For those who see to it that the answers are renewed. */
export const from = (<Client>(client: Client) => client) as From;

/** Why something needs no care, in a sentence for whoever reads the call. */
export interface Because {
  because: string;
}

/**
 * Phones stay on for weeks, and what a page keeps grows old. `useAnswer` and `useLookUp` renew it. Here an answer is
 * asked for that doesn't grow old: nobody keeps it, or it must stay as it was.
 */
export const askOnce = <Answer>(_: Because, ask: (from: From) => Answer): Answer => ask(from);
