import { fetchOnce } from '@mobile/feature-kit';
import { StorageClient } from '@mobile/older-clients';
import { useEffect, useRef, useState } from 'react';
import type { Photo } from '../../components/ActivityPhoto';
import type { Pictures } from '../../sync/answer-draft';

const NONE: Pictures = {};

/**
 * An answer's photos with their addresses. Photos that the device has can be shown at once; the addresses of the others
 * are looked up.
 * @param pictures the contents of those that the device has
 */
export function usePhotos(names: string[], pictures = NONE): Photo[] {
  const [addresses, setAddresses] = useState<Record<string, string>>({});
  const asked = useRef(new Set<string>());
  useEffect(() => {
    for (const name of names) {
      if (pictures[name] || asked.current.has(name)) continue;
      asked.current.add(name);
      void fetchOnce({ because: 'The address lasts longer than a checklist is open' }, (readFrom) =>
        readFrom(StorageClient).getFileURL(name),
      ).then((url) => {
        if (url) setAddresses((known) => ({ ...known, [name]: url }));
      });
    }
  }, [names, pictures]);
  return names.map((name) => ({
    name,
    url: pictures[name] ? `data:image/png;base64,${pictures[name]}` : addresses[name],
  }));
}
