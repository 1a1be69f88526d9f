import { type ReadFrom, useFetch } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import { useMemo } from 'react';
import type { Photo } from './ActivityPhoto';

async function findPhotos(readFrom: ReadFrom, names: string[]): Promise<Photo[] | undefined> {
  const addresses = await readFrom(StorageClient).getAllFileURL(names);
  if (!Array.isArray(addresses) || addresses.length === 0) return undefined;
  return addresses.map((url) => ({ name: url, url }));
}

const NONE: Photo[] = [];

/** Looks up the addresses of stored photos by their names. An empty list until they come, or when none can be had. */
export function usePhotoAddresses(names: string[] = []): Photo[] {
  const list = names.join('\n');
  const ask = useMemo(
    () => (list ? (readFrom: ReadFrom) => findPhotos(readFrom, list.split('\n')) : undefined),
    [list],
  );
  return useFetch(ask).data ?? NONE;
}
