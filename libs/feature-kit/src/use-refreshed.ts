import { useRef, useState } from 'react';
import { type ReadFrom, readFrom } from './fetch-once';
import { useAutoRefresh } from './use-auto-refresh';

/**
 * Looks something up again that the page was opened with, such as a scanned product, when it has grown old. Gives what
 * the latest lookup has found, and nothing before the first. A failure changes nothing.
 */
export function useRefreshed<Subject, Found>(
  subject: Subject | undefined,
  fetchAgain: (readFrom: ReadFrom, subject: Subject) => Promise<Found | undefined>,
): Found | undefined {
  const [refreshed, setRefreshed] = useState<{ subject: Subject; found: Found }>();
  const open = useRef(subject);
  open.current = subject;
  useAutoRefresh(async () => {
    if (subject === undefined) return;
    try {
      const found = await fetchAgain(readFrom, subject);
      // Another one may have been opened meanwhile.
      if (found !== undefined && open.current === subject) setRefreshed({ subject, found });
    } catch (error) {
      console.error((error as Error).message);
    }
  });
  return subject !== undefined && refreshed?.subject === subject ? refreshed.found : undefined;
}
