import { useRef, useState } from 'react';
import { type From, from } from './ask';
import { useRenewal } from './use-renewal';

/**
 * What is known anew of something that the page was opened with, such as a scanned product; nothing until that has
 * grown old. What was known stays where nothing newer can be had.
 * @param lookAgain gets what came of the last renewal, too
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
