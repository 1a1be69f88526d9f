import { type IHttpResult, NO_ANSWER, onUserDataCleared, type WritePermit } from '@mobile/platform';
import { type Because, type ReadFrom, readFrom } from './fetch-once';
import { withTimeout } from './with-timeout';

/** A call got no answer. If it was to change something, it may have arrived, or not. */
export class UnknownOutcomeError extends Error {}

/** Somebody else was first: nothing was sent. */
export class ConflictError extends Error {}

/** Writes that got no clear answer, and may have arrived. `note` is what was known before they were sent. */
export interface PendingWrites {
  get(key: string): { note: unknown } | undefined;
  set(key: string, pendingWrite: { note: unknown }): unknown;
  delete(key: string): unknown;
}

/** `writeTo(OrderStoreClient).create(order)`: the only way to call what changes something at a service. */
export type WriteTo = <Client>(client: Client) => Client & WritePermit;
const writeTo = (<Client>(client: Client) => client) as WriteTo;

/** Why a step of `write` isn't needed for this call, or not possible. */
interface Skipped {
  skippedBecause: string;
}

interface Sending<Sent> {
  /**
   * Whether somebody else has changed the same thing since the user's copy was read. Asked right before the sending.
   * Throws when nobody can tell, and then nothing is sent.
   */
  hasConflict: ((readFrom: ReadFrom) => Promise<boolean>) | Skipped;
  /**
   * Throws for anything but a success: `UnknownOutcomeError` when it isn't known whether the call has arrived, any
   * other error when it hasn't. `unwrap` does both.
   */
  send(writeTo: WriteTo): Promise<Sent>;
}

/** For what can be looked for at the service after a call without an answer. */
interface Traceable<Sent, Note> {
  /** Looks for what was sent, and gives it if it has arrived. Throws when nobody can tell. */
  findSent(note: Note, readFrom: ReadFrom): Promise<Sent | undefined>;
  /** By this name the next try knows an earlier one. Nothing else that the app sends has the same. */
  retryKey: string;
  /** Taken before the first try, for what `findSent` has to know about how things stood then. */
  note?(readFrom: ReadFrom): Note | Promise<Note>;
  /** Where the write is noted until its answer comes. With `storedPendingWrites` that outlives the app. */
  pendingWrites?: PendingWrites;
}

/** For what can't be told from others at the service, or does no harm when it arrives twice. */
interface Untraceable {
  /** Where this isn't asked either, `writeOnce` sends the call. */
  hasConflict(readFrom: ReadFrom): Promise<boolean>;
  findSent: Skipped;
}

/** For `findSent` right after a call. Before the next try it may take longer: nothing is sent without its answer. */
const FIND_TIMEOUT_SECONDS = 10;

const pendingInMemory = new Map<string, { note: unknown }>();
// Two users may each make a list of one name: a pending write of the first says nothing of the second.
onUserDataCleared(() => pendingInMemory.clear());

/**
 * Calls that change something at a service go out through here, so that nothing arrives twice, or replaces what
 * somebody else has done:
 * 1. If an earlier try got no answer, `findSent` looks whether it has arrived. Then nothing is sent again.
 * 2. `hasConflict` looks whether somebody else was first.
 * 3. The write is noted as pending, and goes out.
 * 4. If no answer comes, `findSent` looks at once. While nobody can tell, the write stays pending for the next try.
 *
 * Two runs with one key at the same time both go out, since the second may hold something else: callers keep them
 * apart.
 */
export async function write<Sent, Note = undefined>(
  what: Sending<Sent> & (Traceable<Sent, Note> | Untraceable),
): Promise<Sent> {
  if ('skippedBecause' in what.findSent) {
    await throwIfConflict(what);
    return what.send(writeTo);
  }
  const {
    retryKey,
    note,
    send,
    findSent,
    pendingWrites = pendingInMemory,
  } = what as Sending<Sent> & Traceable<Sent, Note>;
  const earlierTry = pendingWrites.get(retryKey) as { note: Note } | undefined;
  /** With the note of an earlier try, if any: it tells how things stood before anything was sent. */
  const thisTry = earlierTry ?? { note: (await note?.(readFrom)) as Note };
  let sent =
    earlierTry &&
    (await findSent(thisTry.note, readFrom).catch((error: Error) => {
      throw new UnknownOutcomeError(error.message);
    }));
  if (sent === undefined) {
    await throwIfConflict(what);
    if (!earlierTry) await pendingWrites.set(retryKey, thisTry);
    try {
      sent = await send(writeTo);
    } catch (error) {
      if (!(error instanceof UnknownOutcomeError)) {
        // A refusal tells nothing of an earlier try.
        if (!earlierTry) await pendingWrites.delete(retryKey);
        throw error;
      }
      sent = await withTimeout(FIND_TIMEOUT_SECONDS, findSent(thisTry.note, readFrom)).catch(
        () => undefined,
      );
      // Not there yet, or nobody can tell, but it may still arrive: the write stays pending.
      if (sent === undefined) throw error;
    }
  }
  await pendingWrites.delete(retryKey);
  return sent;
}

async function throwIfConflict({
  hasConflict,
}: Pick<Sending<unknown>, 'hasConflict'>): Promise<void> {
  if (typeof hasConflict === 'function' && (await hasConflict(readFrom))) {
    throw new ConflictError('Somebody else was first');
  }
}

/**
 * Sends a call that changes something, without the checks of `write`. Nothing keeps it from arriving twice, or from
 * replacing what somebody else has done: only for calls where that does no harm, or where no service could tell.
 */
export async function writeOnce<Sent>(
  _: Because,
  send: (writeTo: WriteTo) => Promise<Sent>,
): Promise<Sent> {
  return send(writeTo);
}

/** A service said no. */
export class RefusedError extends Error {
  constructor(
    readonly answer: IHttpResult,
    message = answer.message,
  ) {
    super(message);
  }
}

/**
 * Throws for anything but a success.
 * @param serverErrorMeans what is known after a failure of the service itself (500 and above): usually nothing, since
 *   it may come after the work was done. Callers that can't find that out later pass "refused". A missing answer always
 *   leaves the outcome open
 */
export function unwrap<Data>(
  answer: IHttpResult<Data>,
  { serverErrorMeans = 'unknown' }: { serverErrorMeans?: 'unknown' | 'refused' } = {},
): Data {
  const { status, data, message } = answer;
  const isUnclear = status >= 500 && serverErrorMeans === 'unknown';
  if (status === NO_ANSWER || isUnclear) throw new UnknownOutcomeError(message);
  if (status >= 400) throw new RefusedError(answer);
  return data;
}
