import { genMD5 } from './identity';

interface Lists<Approval> {
  /** The kept list, as it was before the service was asked again. */
  known: readonly Approval[];
  /** What the service has just listed. */
  waiting: readonly Approval[];
  numberOf(approval: Approval): unknown;
}

/**
 * Those of `asked` that the service no longer lists: somebody has decided on them.
 *
 * A document whose record has changed, such as its amount, still waits. The service then lists its number with a record
 * that the kept list doesn't have. A kept record with the same number is another document.
 *
 * But the kept list may have been refreshed while the user was reading. It then lacks the record on the screen, and may
 * have the changed one. So any record with the number counts as the same document.
 */
export function findDecidedBefore<Approval extends object>(
  asked: readonly Approval[],
  { known, waiting, numberOf }: Lists<Approval>,
): Approval[] {
  const kept = new Set(known.map(genMD5));
  const listed = new Set(waiting.map(genMD5));
  const codeOf = (approval: Approval) => String(numberOf(approval));
  const codes = new Set(waiting.map(codeOf));
  const newCodes = new Set(waiting.filter((it) => !kept.has(genMD5(it))).map(codeOf));
  return asked.filter((it) => {
    const id = genMD5(it);
    return !listed.has(id) && !(kept.has(id) ? newCodes : codes).has(codeOf(it));
  });
}
