import { useEffect, useState } from 'react';
import type { FormId } from './form-drafts';
import { useDraft } from './use-draft';

/**
 * The copy of something stored that the user edits until it is saved or left. One that nobody could save or leave,
 * because the app ended, is handed to `recover` the next time.
 */
export function useWorkingCopy<Copy>(id: FormId, recover: (copy: Copy) => void) {
  const [copy, setCopy] = useDraft<Copy | null>(id, null);
  const [left] = useState(copy);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what an earlier run has left, once
  useEffect(() => {
    if (left) recover(left);
  }, []);
  return [copy ?? undefined, setCopy] as const;
}
