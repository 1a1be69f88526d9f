import { StorageClient } from '@mobile/older-clients';
import { useEffect, useState } from 'react';
import type { Photo } from './ActivityPhoto';

/** Where the stored photos of these names are found; none before that is known, or when it can't be had. */
export function usePhotoAddresses(names: string[] = []): Photo[] {
  const [photos, setPhotos] = useState<Photo[]>([]);
  const list = names.join('\n');
  useEffect(() => {
    if (!list) return;
    let isShown = true;
    StorageClient.getAllFileURL(list.split('\n')).then((addresses) => {
      if (isShown && Array.isArray(addresses)) {
        setPhotos(addresses.map((url) => ({ name: url, url })));
      }
    });
    return () => {
      isShown = false;
    };
  }, [list]);
  return photos;
}
