import { formDrafts, notify, Unanswered, write } from '@mobile/feature-kit';
import { plainText } from './markup';
import { holdsComment } from './stored-comment';
import type { ITicketEvent } from './ticket-records';
import { getZDLTicketNumber, sendComment } from './ticket-service';

/** Lies on the device from the first letter until the service has it. */
export interface IComment {
  text: string;
  /** The time of the newest event before the first try, once nobody can tell whether that try has arrived. */
  sentAfter?: number;
}

export const NO_COMMENT: IComment = { text: '' };

interface Outcome {
  /** What is left to be sent. */
  comment: IComment;
  /** The history with the comment in it, where it could be read. */
  events?: ITicketEvent[];
}

interface Delivery {
  comment: IComment;
  outcome: Promise<Outcome>;
}

/** By ticket. They go on when their page is left. */
const underWay = new Map<number, Delivery>();

export const commentUnderWay = (ticketNumber: number): Delivery | undefined =>
  underWay.get(ticketNumber);

/** A ticket belongs to a person, not to a store. */
export const commentDraft = (ticketNumber: number) => ({
  storeId: '',
  subject: `ticket ${ticketNumber}`,
  form: 'comment',
});

const send = (ticketNumber: number, { text, sentAfter = 0 }: IComment) =>
  write<Pick<Outcome, 'events'>>({
    key: `comment ${ticketNumber} ${text}`,
    isOvertaken: { because: 'A comment stands beside those of others' },
    async send() {
      await sendComment(text, ticketNumber);
      return getZDLTicketNumber(ticketNumber).then(
        ({ event }) => ({ events: event }),
        () => ({}),
      );
    },
    async find() {
      const { event } = await getZDLTicketNumber(ticketNumber);
      return holdsComment(event, text, sentAfter, plainText) ? { events: event } : undefined;
    },
  });

async function attempt(ticketNumber: number, comment: IComment): Promise<Outcome> {
  const draft = commentDraft(ticketNumber);
  await formDrafts.keep(draft, comment, NO_COMMENT);
  try {
    const { events } = await send(ticketNumber, comment);
    await formDrafts.drop(draft);
    notify('success', 'Comentário adicionado com sucesso');
    return { comment: NO_COMMENT, events };
  } catch (error) {
    console.error('Erro ao adicionar comentário:', (error as Error).message);
    const left = error instanceof Unanswered ? comment : { text: comment.text };
    await formDrafts.keep(draft, left, NO_COMMENT);
    notify('error', 'Erro ao adicionar comentário');
    return { comment: left };
  }
}

/** Tells the user what became of it, wherever they are by then. */
export function deliverComment(ticketNumber: number, comment: IComment): Promise<Outcome> {
  const outcome = attempt(ticketNumber, comment).finally(() => underWay.delete(ticketNumber));
  underWay.set(ticketNumber, { comment, outcome });
  return outcome;
}
