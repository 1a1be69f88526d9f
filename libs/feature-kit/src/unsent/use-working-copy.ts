import { useLayoutEffect, useRef } from 'react';
import { type FormId, formDrafts } from '../drafts/form-drafts';
import { useDraft } from '../drafts/use-draft';

/**
 * The copy of something stored that the user edits until it is saved or left. One that nobody could save or leave,
 * because the app ended or another store was chosen, is handed to `recover`.
 */
export function useWorkingCopy<Copy>(id: FormId, recover: (copy: Copy) => Promise<unknown>) {
  const [copy, setCopy] = useDraft<Copy | null>(id, null);
  const before = useRef<{ id: FormId; copy: Copy | null }>(undefined);
  // By the time that effects run, the page may have closed what it found.
  useLayoutEffect(() => {
    const left = before.current;
    before.current = { id, copy };
    if (left?.id.storeId === id.storeId) return;
    if (copy) void recover(copy).catch(console.error);
    if (!left?.copy) return;
    void recover(left.copy)
      .then(() => formDrafts.drop(left.id))
      .catch(console.error);
  });
  return [copy ?? undefined, setCopy] as const;
}
