import { formDrafts, keptDoubts, notify, write } from '@mobile/feature-kit';
import { plainText } from './markup';
import { holdsComment, newestOf } from './stored-comment';
import type { ITicketEvent } from './ticket-records';
import * as tickets from './ticket-service';

/** Lies on the device from the first letter until the service has it. */
export interface IComment {
  text: string;
}

export const NO_COMMENT: IComment = { text: '' };

interface Outcome {
  /** What is left to be sent. */
  comment: IComment;
  /** The history with the comment in it, where that had to be looked at. */
  events?: ITicketEvent[];
}

export interface Delivery {
  comment: IComment;
  outcome: Promise<Outcome>;
}

/** By ticket. They go on when their page is left. */
const underWay = new Map<number, Delivery>();

export const commentUnderWay = (ticketNumber: number): Delivery | undefined =>
  underWay.get(ticketNumber);

/** A ticket belongs to a person, not to a store. */
const subjectOf = (ticketNumber: number) => ({ storeId: '', subject: `ticket ${ticketNumber}` });

export const commentDraft = (ticketNumber: number) => ({
  ...subjectOf(ticketNumber),
  form: 'comment',
});

/** What tells the comment in the ticket's history: its text, and the time of the newest event before it. */
interface Sent {
  text: string;
  after: number;
}

const KEY = 'comment';

const isIn = (events: ITicketEvent[], { text, after }: Sent) =>
  holdsComment(events, text, after, plainText);

/** The text of a comment that nobody had answered to, if the history holds it by now. */
export function settleComment(ticketNumber: number, events: ITicketEvent[]): string | undefined {
  const doubts = keptDoubts(subjectOf(ticketNumber));
  const sent = doubts.get(KEY)?.note as Sent | undefined;
  if (!sent || !isIn(events, sent)) return undefined;
  void doubts.delete(KEY);
  return sent.text;
}

async function send(ticketNumber: number, text: string, known: ITicketEvent[]) {
  const doubts = keptDoubts(subjectOf(ticketNumber));
  const doubt = doubts.get(KEY)?.note as Sent | undefined;
  // That was another comment.
  if (doubt && doubt.text !== text) await doubts.delete(KEY);
  return write<Pick<Outcome, 'events'>, Sent>({
    key: KEY,
    doubts,
    note: () => ({ text, after: newestOf(known) }),
    isOvertaken: { because: 'A comment stands beside those of others' },
    async send(to) {
      await to(tickets).sendComment(text, ticketNumber);
      return {};
    },
    async find(sent, from) {
      const { event } = await from(tickets).getZDLTicketNumber(ticketNumber);
      return isIn(event, sent) ? { events: event } : undefined;
    },
  });
}

async function attempt(
  ticketNumber: number,
  comment: IComment,
  known: ITicketEvent[],
): Promise<Outcome> {
  const draft = commentDraft(ticketNumber);
  await formDrafts.keep(draft, comment, NO_COMMENT);
  try {
    const { events } = await send(ticketNumber, comment.text, known);
    await formDrafts.drop(draft);
    notify('success', 'Comentário adicionado com sucesso');
    return { comment: NO_COMMENT, events };
  } catch (error) {
    console.error('Erro ao adicionar comentário:', (error as Error).message);
    // Who has left the page meanwhile finds it there again.
    await formDrafts.keep(draft, comment, NO_COMMENT);
    notify('error', 'Erro ao adicionar comentário');
    return { comment };
  }
}

/** Tells the user what became of it, wherever they are by then. @param known the ticket's history as it is shown */
export function deliverComment(
  ticketNumber: number,
  comment: IComment,
  known: ITicketEvent[],
): Delivery {
  const outcome = attempt(ticketNumber, comment, known).finally(() =>
    underWay.delete(ticketNumber),
  );
  const delivery = { comment, outcome };
  underWay.set(ticketNumber, delivery);
  return delivery;
}
