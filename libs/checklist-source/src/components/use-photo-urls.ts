import { type ReadFrom, useFetch } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import type { Photo } from './ActivityPhoto';

async function fetchPhotos(readFrom: ReadFrom, names: string[]): Promise<Photo[] | undefined> {
  const urls = await readFrom(StorageClient).getAllFileURL(names);
  if (!Array.isArray(urls) || urls.length === 0) return undefined;
  // The service answers without the names.
  return urls.map((url) => ({ name: url, url }));
}

const NO_PHOTOS: Photo[] = [];

/** Photos at the service, by name. An empty list until their URLs come, or when none can be had. */
export function usePhotoUrls(names: string[] = []): Photo[] {
  const { data } = useFetch({
    queryKey: ['photos', names],
    queryFn: ({ readFrom }) => fetchPhotos(readFrom, names),
    enabled: names.some(Boolean),
  });
  return data ?? NO_PHOTOS;
}
