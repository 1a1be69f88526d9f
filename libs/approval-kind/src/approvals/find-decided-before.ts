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
 * that the device has never seen. A known record with the same number is another document.
 */
export function findDecidedBefore<Approval extends object>(
  asked: readonly Approval[],
  { known, waiting, numberOf }: Lists<Approval>,
): Approval[] {
  const listed = new Set(waiting.map(genMD5));
  const seen = new Set([...known, ...asked].map(genMD5));
  const codeOf = (approval: Approval) => String(numberOf(approval));
  const changed = new Set(waiting.filter((it) => !seen.has(genMD5(it))).map(codeOf));
  return asked.filter((it) => !listed.has(genMD5(it)) && !changed.has(codeOf(it)));
}
