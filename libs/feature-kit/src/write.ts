import { type IHttpResult, type InsideWrite, NO_ANSWER, onPersonGone } from '@mobile/platform';
import { type Because, type From, from } from './ask';
import { within } from './within';

/** Nobody has answered a call that changes something: it may have arrived, or not. */
export class Unanswered extends Error {}

/** Somebody else was first: nothing was sent. */
export class Overtaken extends Error {}

/** What was sent without a clear answer, and may have arrived. `note` is what was known before it was sent. */
export interface Doubts {
  get(key: string): { note: unknown } | undefined;
  set(key: string, doubt: { note: unknown }): unknown;
  delete(key: string): unknown;
}

/** `to(OrderStoreClient).create(order)`: the only way to call what changes something at a service. */
export type To = <Client>(client: Client) => Client & InsideWrite;
const to = (<Client>(client: Client) => client) as To;

interface Sending<Sent> {
  /**
   * Whether somebody else has changed the same thing since the user's copy was read. Asked right before the sending.
   * Raises when nobody can tell, and then nothing is sent.
   */
  isOvertaken: ((from: From) => Promise<boolean>) | Because;
  /**
   * Raises for anything but a success: `Unanswered` when it isn't known whether the call has arrived, any other error
   * when it hasn't. `answerOf` does both.
   */
  send(to: To): Promise<Sent>;
}

/** For what can be looked for at the service after a call without an answer. */
interface Traceable<Sent, Note> {
  /** Looks for what was sent, and gives it if it has arrived. Raises when nobody can tell. */
  find(note: Note, from: From): Promise<Sent | undefined>;
  /** A name for what is sent, unlike that of anything else that the app sends. */
  key: string;
  /** Taken before the first try, for what `find` has to know about how things stood then. */
  note?(from: From): Note | Promise<Note>;
  /**
   * Where doubts are noted. Those of `keptDoubts` lie on the device, and outlive an app that ends before the answer.
   */
  doubts?: Doubts;
}

/** For what can't be told from others at the service, or does no harm when it arrives twice. */
interface Untraceable {
  find: Because;
}

export type Write<Sent, Note = undefined> = Sending<Sent> & (Traceable<Sent, Note> | Untraceable);

/**
 * Seconds in which `find` may answer right after a call. Before the next try it may take longer: nothing is sent
 * without its answer.
 */
const FIND_TIMEOUT_SECONDS = 10;

const doubtsOfThisStart = new Map<string, { note: unknown }>();
// Two users may each make a list of one name: the doubt about the first is not one about the second.
onPersonGone(() => doubtsOfThisStart.clear());

/**
 * Every call that changes something at a service goes out through here, so that nothing arrives twice, or replaces what
 * somebody else has done:
 * 1. If an earlier try got no answer, `find` looks whether it has arrived. Then nothing is sent again.
 * 2. `isOvertaken` looks whether somebody else was first.
 * 3. The call is noted as a doubt, and goes out.
 * 4. If no answer comes, `find` looks at once. While nobody can tell, the doubt stays for the next try.
 *
 * Two runs with one key at the same time both go out, since the second may hold something else: callers keep them
 * apart.
 */
export async function write<Sent, Note = undefined>(what: Write<Sent, Note>): Promise<Sent> {
  if ('because' in what.find) {
    await throwIfOvertaken(what);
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
  /** The doubt that an earlier try has left, or else the one to note for this try. */
  const now = doubt ?? { note: (await note?.(from)) as Note };
  /** If `find` can't tell, the call may have arrived. */
  const look = (question: Promise<Sent | undefined>) =>
    question.catch((error: Error) => {
      throw new Unanswered(error.message);
    });

  let sent = doubt && (await look(find(now.note, from)));
  if (sent === undefined) {
    await throwIfOvertaken(what);
    if (!doubt) await doubts.set(key, now);
    try {
      sent = await send(to);
    } catch (error) {
      if (!(error instanceof Unanswered)) {
        // A refusal tells nothing of an earlier try.
        if (!doubt) await doubts.delete(key);
        throw error;
      }
      sent = await look(within(FIND_TIMEOUT_SECONDS, find(now.note, from)));
      if (sent === undefined) throw error;
    }
  }
  await doubts.delete(key);
  return sent;
}

async function throwIfOvertaken({
  isOvertaken,
}: Pick<Sending<unknown>, 'isOvertaken'>): Promise<void> {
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
 * What a service answers to a call that changes something. Raises for anything but a success.
 * @param unknownFrom the lowest status that leaves open whether the work was done. Usually that is any failure of the
 *   service itself (500), which may come after the work. Where nothing can be looked up, it is only a line without an
 *   answer: `ONLY_SILENCE`
 */
export function answerOf<Data>(answer: IHttpResult<Data>, unknownFrom = 500): Data {
  const { status, data, message } = answer;
  if (status === NO_ANSWER || status >= unknownFrom) throw new Unanswered(message);
  if (status >= 400) throw new Refused(answer);
  return data;
}

/**
 * For `answerOf`: a failure of the service itself is a clear answer, and only silence leaves open whether the work was
 * done.
 */
export const ONLY_SILENCE = Number.POSITIVE_INFINITY;
