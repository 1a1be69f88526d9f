import { StorageClient } from '@mobile/ondra-br-common-components';

/** Once no stored item names the photo any more. Nobody waits for it, nor hears when it fails. */
export function deleteProof(picture?: string): void {
  if (picture) void StorageClient.delete(picture);
}
