import { formDrafts, notify, storedPendingWrites, write } from '@mobile/feature-kit';
import { plainText } from './markup';
import { holdsComment, newestOf } from './stored-comment';
import type { ITicketEvent } from './ticket-records';
import * as tickets from './ticket-service';

/** A comment on a ticket. It lies on the device from the first letter until the service has it. */
export interface IComment {
  text: string;
}

export const NO_COMMENT: IComment = { text: '' };

/** What became of a comment. */
interface Outcome {
  /** What is left to be sent: the comment after a failure, else `NO_COMMENT`. */
  comment: IComment;
  /** The ticket's history with the comment in it. Only there if it had to be read to find out. */
  events?: ITicketEvent[];
}

/** A comment on its way. */
export interface Delivery {
  comment: IComment;
  outcome: Promise<Outcome>;
}

/** The comments on their way, by the number of their ticket. They are sent even if the user leaves the page. */
const underWay = new Map<number, Delivery>();

export const commentUnderWay = (ticketNumber: number): Delivery | undefined =>
  underWay.get(ticketNumber);

/** A ticket belongs to a person, not to a store. */
const subjectOf = (ticketNumber: number) => ({ storeId: '', subject: `ticket ${ticketNumber}` });

export const commentDraft = (ticketNumber: number) => ({
  ...subjectOf(ticketNumber),
  form: 'comment',
});

/** How a comment is found in the ticket's history: by its text, and by the time of the newest event before it. */
interface Sent {
  text: string;
  after: number;
}

/** A ticket has at most one doubt: a comment that was sent and got no answer. */
const KEY = 'comment';

const isIn = (events: ITicketEvent[], { text, after }: Sent) =>
  holdsComment(events, text, after, plainText);

/**
 * Looks for a comment whose answer never came. If the ticket's history has that comment by now, the service has stored
 * it. Then `settleComment` gives its text, and forgets the doubt.
 */
export function settleComment(ticketNumber: number, events: ITicketEvent[]): string | undefined {
  const pendingWrites = storedPendingWrites(subjectOf(ticketNumber));
  const sent = pendingWrites.get(KEY)?.note as Sent | undefined;
  if (!sent || !isIn(events, sent)) return undefined;
  void pendingWrites.delete(KEY);
  return sent.text;
}

async function send(ticketNumber: number, text: string, known: ITicketEvent[]) {
  const pendingWrites = storedPendingWrites(subjectOf(ticketNumber));
  const doubt = pendingWrites.get(KEY)?.note as Sent | undefined;
  // The comment without an answer had another text, so this one is no second try of it.
  if (doubt && doubt.text !== text) await pendingWrites.delete(KEY);
  return write<Pick<Outcome, 'events'>, Sent>({
    key: KEY,
    pendingWrites,
    note: () => ({ text, after: newestOf(known) }),
    hasConflict: { because: 'A comment replaces nothing that others have written' },
    async send(writeTo) {
      await writeTo(tickets).sendComment(text, ticketNumber);
      return {};
    },
    async findSent(sent, readFrom) {
      const { event } = await readFrom(tickets).getZDLTicketNumber(ticketNumber);
      return isIn(event, sent) ? { events: event } : undefined;
    },
  });
}

/** Sends a comment, and tells the user what became of it. */
async function attempt(
  ticketNumber: number,
  comment: IComment,
  known: ITicketEvent[],
): Promise<Outcome> {
  const draft = commentDraft(ticketNumber);
  await formDrafts.save(draft, comment, NO_COMMENT);
  try {
    const { events } = await send(ticketNumber, comment.text, known);
    await formDrafts.removeOwn(draft);
    notify('success', 'Comentário adicionado com sucesso');
    return { comment: NO_COMMENT, events };
  } catch (error) {
    console.error('Erro ao adicionar comentário:', (error as Error).message);
    // If the user has left the page, the draft is gone. It is kept anew, and is there when the ticket is opened again.
    await formDrafts.save(draft, comment, NO_COMMENT);
    notify('error', 'Erro ao adicionar comentário');
    return { comment };
  }
}

/**
 * Begins to send a comment. Sending goes on when the user leaves the page.
 * @param known the ticket's history as it is shown
 */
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
