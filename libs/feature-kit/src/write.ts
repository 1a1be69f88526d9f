import { type IHttpResult, type InsideWrite, NO_ANSWER, onPersonGone } from '@mobile/platform';
import { type Because, type From, from } from './ask';
import { within } from './within';

/** Nobody has answered a call that writes: the service may have what it was sent, or not. */
export class Unanswered extends Error {}

/** Somebody else was first: nothing was sent. */
export class Overtaken extends Error {}

/** What was sent and may have arrived, each with the note that was taken before. */
export interface Doubts {
  get(key: string): { note: unknown } | undefined;
  set(key: string, doubt: { note: unknown }): unknown;
  delete(key: string): unknown;
}

/** `to(OrderStoreClient).create(order)`: a client's calls that write can be made in no other way. */
export type To = <Client>(client: Client) => Client & InsideWrite;
const to = (<Client>(client: Client) => client) as To;

interface Sending<Sent> {
  /**
   * Whether somebody else has been at it since the user's copy was read. Asked just before it is sent; raises when
   * nobody can tell, and nothing is sent then.
   */
  isOvertaken: ((from: From) => Promise<boolean>) | Because;
  /** Raises for anything but a success, `Unanswered` when it isn't known what became of it: `answerOf` does both. */
  send(to: To): Promise<Sent>;
}

interface Traceable<Sent, Note> {
  /** Looks for this very thing, where it would be if it had arrived; raises when nobody can tell. */
  find(note: Note, from: From): Promise<Sent | undefined>;
  /** Tells what is sent from everything else that the app sends. */
  key: string;
  /** What `find` needs to know of how things stood before the first try. */
  note?(from: From): Note | Promise<Note>;
  /** Kept on the device, they outlive an app that ends before the answer. */
  doubts?: Doubts;
}

interface Untraceable {
  find: Because;
}

export type Write<Sent, Note = undefined> = Sending<Sent> & (Traceable<Sent, Note> | Untraceable);

/** Seconds for a look at what became of a call. Before the next try there is no hurry: nothing is sent without it. */
const PATIENCE = 10;

const doubtsOfThisStart = new Map<string, { note: unknown }>();
// Of two users' lists of one name, the next one's isn't that of the last.
onPersonGone(() => doubtsOfThisStart.clear());

/**
 * Every call that changes something at a service goes out through here, so that nothing arrives twice or replaces what
 * somebody else has done. After a call without an answer what was sent is looked for, and once more before the next try,
 * which waits until somebody can tell.
 *
 * Two runs with one key at the same time both go out, since the second may hold something else: callers keep them apart.
 */
export async function write<Sent, Note = undefined>(what: Write<Sent, Note>): Promise<Sent> {
  if ('because' in what.find) {
    await standBack(what);
    return what.send(to);
  }
  const {
    key,
    note,
    send,
    find,
    doubts = doubtsOfThisStart,
  } = what as Sending<Sent> & Traceable<Sent, Note>;
  const doubt = doubts.get(key) as { note: Note } | undefined;
  const now = doubt ?? { note: (await note?.(from)) as Note };
  const look = (question: Promise<Sent | undefined>) =>
    question.catch((error: Error) => {
      throw new Unanswered(error.message);
    });

  let sent = doubt && (await look(find(now.note, from)));
  if (sent === undefined) {
    await standBack(what);
    if (!doubt) await doubts.set(key, now);
    try {
      sent = await send(to);
    } catch (error) {
      if (!(error instanceof Unanswered)) {
        // A refusal tells nothing of an earlier try.
        if (!doubt) await doubts.delete(key);
        throw error;
      }
      sent = await look(within(PATIENCE, find(now.note, from)));
      if (sent === undefined) throw error;
    }
  }
  await doubts.delete(key);
  return sent;
}

async function standBack({ isOvertaken }: Pick<Sending<unknown>, 'isOvertaken'>): Promise<void> {
  if (typeof isOvertaken === 'function' && (await isOvertaken(from))) {
    throw new Overtaken('Somebody else was first');
  }
}

/** A service said no. */
export class Refused extends Error {
  constructor(
    readonly answer: IHttpResult,
    message = answer.message,
  ) {
    super(message);
  }
}

/**
 * What a service says to a call that writes; raises for anything but a success.
 * @param unknownFrom the first status that leaves open what became of the call. Where it can be looked up that is any
 *   failure of the service itself, which may come after the work was done; else only a line without an answer.
 */
export function answerOf<Data>(answer: IHttpResult<Data>, unknownFrom = 500): Data {
  const { status, data, message } = answer;
  if (status === NO_ANSWER || status >= unknownFrom) throw new Unanswered(message);
  if (status >= 400) throw new Refused(answer);
  return data;
}

/** For `answerOf`: a service's own failure is a clear answer, only silence isn't. */
export const ONLY_SILENCE = Number.POSITIVE_INFINITY;
