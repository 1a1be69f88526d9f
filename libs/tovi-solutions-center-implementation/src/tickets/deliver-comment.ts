import { formDrafts, notify, storedPendingWrites, write } from '@mobile/feature-kit';
import { getNewestTime, hasComment, type SentComment } from './stored-comment';
import type { ITicketEvent } from './ticket-records';
import * as tickets from './ticket-service';

/** A comment on a ticket. It lies on the device from the first letter until the service has it. */
export interface IComment {
  text: string;
}

export const NO_COMMENT: IComment = { text: '' };

/** What became of a comment. */
interface Outcome {
  /** The comment after a failure, else `NO_COMMENT`. */
  comment: IComment;
  /** The history with the comment in it, if it had to be read to find out. */
  events?: ITicketEvent[];
}

/** A comment on its way. */
export interface PendingComment {
  comment: IComment;
  outcome: Promise<Outcome>;
}

/** By the number of their ticket. They are sent even if the user leaves the page. */
const pendingComments = new Map<number, PendingComment>();

export const getPendingComment = (ticketNumber: number): PendingComment | undefined =>
  pendingComments.get(ticketNumber);

/** A ticket belongs to a person, not to a store. */
const getSubject = (ticketNumber: number) => ({ storeId: '', subject: `ticket ${ticketNumber}` });

export const getDraftId = (ticketNumber: number) => ({
  ...getSubject(ticketNumber),
  form: 'comment',
});

/** Keeps a comment on the device as a draft. An empty one has none. */
export const saveDraft = (ticketNumber: number, comment: IComment): Promise<void> =>
  formDrafts.save(getDraftId(ticketNumber), comment, NO_COMMENT);

/** A ticket has at most one comment that was sent and got no answer. */
const KEY = 'comment';

/** The text of a comment whose answer never came, if the ticket's history has it. The comment is forgotten then. */
export function takeConfirmedText(
  ticketNumber: number,
  events: ITicketEvent[],
): string | undefined {
  const pendingWrites = storedPendingWrites(getSubject(ticketNumber));
  const sent = pendingWrites.get(KEY)?.note as SentComment | undefined;
  if (!sent || !hasComment(events, sent)) return undefined;
  void pendingWrites.delete(KEY);
  return sent.text;
}

async function send(ticketNumber: number, text: string, shownEvents: ITicketEvent[]) {
  const pendingWrites = storedPendingWrites(getSubject(ticketNumber));
  const unanswered = pendingWrites.get(KEY)?.note as SentComment | undefined;
  // With another text, this comment is no second try of the one without an answer.
  if (unanswered && unanswered.text !== text) await pendingWrites.delete(KEY);
  return write<Pick<Outcome, 'events'>, SentComment>({
    retryKey: KEY,
    pendingWrites,
    note: () => ({ text, after: getNewestTime(shownEvents) }),
    hasConflict: { skippedBecause: 'A comment replaces nothing that others have written' },
    async send(writeTo) {
      await writeTo(tickets).sendComment(text, ticketNumber); // throws for a refusal
      return {};
    },
    async findSent(sent, readFrom) {
      const { event } = await readFrom(tickets).getZDLTicketNumber(ticketNumber);
      return hasComment(event, sent) ? { events: event } : undefined;
    },
  });
}

/** Sends a comment, and tells the user what became of it. */
async function sendAndNotify(
  ticketNumber: number,
  comment: IComment,
  shownEvents: ITicketEvent[],
): Promise<Outcome> {
  await saveDraft(ticketNumber, comment);
  try {
    const { events } = await send(ticketNumber, comment.text, shownEvents);
    await formDrafts.removeForUser(getDraftId(ticketNumber)); // what somebody else has typed on this phone stays
    notify('success', 'Comentário adicionado com sucesso');
    return { comment: NO_COMMENT, events };
  } catch (error) {
    console.error('Erro ao adicionar comentário:', (error as Error).message);
    // Leaving the page has removed the draft, as in all forms. Saved again, it is there when the ticket is opened.
    await saveDraft(ticketNumber, comment);
    notify('error', 'Erro ao adicionar comentário');
    return { comment };
  }
}

/**
 * Begins to send a comment. Sending goes on when the user leaves the page.
 * @param shownEvents the ticket's history as it is shown
 */
export function deliverComment(
  ticketNumber: number,
  comment: IComment,
  shownEvents: ITicketEvent[],
): PendingComment {
  const outcome = sendAndNotify(ticketNumber, comment, shownEvents).finally(() =>
    pendingComments.delete(ticketNumber),
  );
  const pending = { comment, outcome };
  pendingComments.set(ticketNumber, pending);
  return pending;
}
