import { useRef, useState } from 'react';
import { type From, from } from './ask';
import { useRenewal } from './use-renewal';

/**
 * Looks something up again that the page was opened with, such as a scanned product, when it has grown old. Gives what
 * the newest lookup has found, and nothing before the first. After a failure the last one stays.
 * @param lookAgain gets what it has found the last time, too
 */
export function useRenewed<Subject, Found>(
  subject: Subject | undefined,
  lookAgain: (from: From, subject: Subject, before?: Found) => Promise<Found | undefined>,
): Found | undefined {
  const [renewed, setRenewed] = useState<{ of: Subject; now: Found }>();
  const before = subject !== undefined && renewed?.of === subject ? renewed.now : undefined;
  const open = useRef(subject);
  open.current = subject;
  useRenewal(async () => {
    if (subject === undefined) return;
    try {
      const now = await lookAgain(from, subject, before);
      // Another one may have been opened meanwhile.
      if (now !== undefined && open.current === subject) setRenewed({ of: subject, now });
    } catch (error) {
      console.error((error as Error).message);
    }
  });
  return before;
}
