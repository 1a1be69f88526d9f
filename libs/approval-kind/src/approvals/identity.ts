import { generateHash } from '@mobile/ondra-br-common-components';

const known = new WeakMap<object, string>();

/**
 * What tells an approval from others: all that it says, in the order in which the service said it. Discards that were
 * stored long ago must still match.
 */
export function genMD5(approval: object): string {
  let hash = known.get(approval);
  if (!hash) {
    hash = generateHash(JSON.stringify(approval));
    known.set(approval, hash);
  }
  return hash;
}
