import { generateHash } from '@mobile/ondra-br-common-components';

const hashes = new WeakMap<object, string>();

/**
 * An approval's identity: a hash of its whole record, since two documents may share a number. The members keep the
 * order in which the service sent them, or what was discarded long ago would be listed again.
 */
export function genMD5(approval: object): string {
  let hash = hashes.get(approval);
  if (!hash) {
    hash = generateHash(JSON.stringify(approval));
    hashes.set(approval, hash);
  }
  return hash;
}
