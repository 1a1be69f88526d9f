import { genMD5 } from './gen-md5';

interface Lists<Approval> {
  /** The kept list, as it was before the service was asked again. */
  cached: readonly Approval[];
  /** What the service has just listed. */
  waiting: readonly Approval[];
  numberOf(approval: Approval): unknown;
}

/**
 * Those approvals of `unclear` that the service no longer lists: somebody has decided on them, maybe this user with the
 * call that got no clear answer.
 *
 * A document whose record has changed, such as its amount, still waits. The service then lists its number with a record
 * that the kept list doesn't have. A kept record with the same number is another document, for numbers may repeat.
 *
 * But if the kept list was refreshed while the user was reading, it lacks the record on the screen, and may have the
 * changed one. Then any record with the number counts as the same document.
 */
export function findDecidedBefore<Approval extends object>(
  unclear: readonly Approval[],
  { cached, waiting, numberOf }: Lists<Approval>,
): Approval[] {
  const cachedIds = new Set(cached.map(genMD5));
  const waitingIds = new Set(waiting.map(genMD5));
  const numberText = (approval: Approval) => String(numberOf(approval));
  const numbers = new Set(waiting.map(numberText));
  const changed = waiting.filter((it) => !cachedIds.has(genMD5(it)));
  const changedNumbers = new Set(changed.map(numberText));
  return unclear.filter((it) => {
    const id = genMD5(it);
    const sameDocuments = cachedIds.has(id) ? changedNumbers : numbers;
    return !waitingIds.has(id) && !sameDocuments.has(numberText(it));
  });
}
