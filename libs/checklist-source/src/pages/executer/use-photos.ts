import { fetchOnce } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import { useEffect, useRef, useState } from 'react';
import type { Photo } from '../../components/ActivityPhoto';
import type { PhotoFiles } from '../../sync/answer-draft';

const NO_FILES: PhotoFiles = {};

/**
 * An answer's photos. Those that the device has show at once; the addresses of the others are looked up.
 * @param photoFiles contents of those that the device has
 */
export function usePhotos(names: string[], photoFiles = NO_FILES): Photo[] {
  const [urls, setUrls] = useState<Record<string, string>>({});
  const requested = useRef(new Set<string>());
  useEffect(() => {
    for (const name of names) {
      if (photoFiles[name] || requested.current.has(name)) continue;
      requested.current.add(name);
      void fetchOnce(
        { because: 'The photo is loaded at once, and the page asks again when it is opened again' },
        (readFrom) => readFrom(StorageClient).getFileURL(name),
      ).then((url) => {
        if (url) setUrls((known) => ({ ...known, [name]: url }));
      });
    }
  }, [names, photoFiles]);
  return names.map((name) => ({
    name,
    url: photoFiles[name] ? `data:image/png;base64,${photoFiles[name]}` : urls[name],
  }));
}
