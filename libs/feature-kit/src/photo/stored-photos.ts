import { StorageClient } from '@mobile/ondra-br-common-components';
import { clock, toBase64 } from '@mobile/platform';

/** Where a photo goes in the file storage. */
export interface PhotoPlace {
  /** Ends in "/". */
  folder: string;
  /** Of the product that it shows. */
  ean?: string | number;
}

/** The name under which the photo is stored now; nothing when it isn't. */
export async function storePhoto(photo: Blob, { folder, ean }: PhotoPlace) {
  const { status, data } = await StorageClient.upload({
    extension: 'jpeg',
    file: `data:${photo.type};base64,${await toBase64(photo)}`,
    filepath: folder,
    filename: `${ean}_${clock.now().getTime()}`,
  });
  return status < 400 ? data?.name : undefined;
}

/** Where a stored photo can be seen; nothing when that can't be told. */
export async function addressOfPhoto(name: string): Promise<string | undefined> {
  const { status, data } = await StorageClient.getFileURL(name);
  return status < 400 ? data : undefined;
}

/** Nobody waits for it, nor hears when it fails. */
export const deletePhoto = (name: string): void => void StorageClient.delete(name);
