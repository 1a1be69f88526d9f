import { genMD5 } from './identity';

interface Lists<Approval> {
  /** As the device knows them. */
  known: readonly Approval[];
  /** As the service holds them now. */
  waiting: readonly Approval[];
  numberOf(approval: Approval): unknown;
}

/**
 * Those that the service no longer holds. One that it holds in other words still waits: under its number stands
 * something that the device has never seen.
 */
export function findSettled<Approval extends object>(
  asked: readonly Approval[],
  { known, waiting, numberOf }: Lists<Approval>,
): Approval[] {
  const held = new Set(waiting.map(genMD5));
  const seen = new Set([...known, ...asked].map(genMD5));
  const codeOf = (approval: Approval) => String(numberOf(approval));
  const reworded = new Set(waiting.filter((it) => !seen.has(genMD5(it))).map(codeOf));
  return asked.filter((it) => !held.has(genMD5(it)) && !reworded.has(codeOf(it)));
}
