import { type SetStateAction, useCallback, useLayoutEffect, useRef } from 'react';
import type { FormId } from '../drafts/form-drafts';
import { useDraft } from '../drafts/use-draft';
import { type OpenWork, openWorkDrafts } from './open-work';

/**
 * The piece of work that the user edits, until it is saved or left. If the app ends before that, `recover` gets the work
 * when the tool opens again in its store, puts it into the list and gives it as it stands there, or nothing if it was
 * empty.
 * @returns the open work; `setWork`, which changes, opens or (with null) closes it; and `markSaved`, to be called with
 *   what was just saved
 */
export function useOpenWork<Work extends { id: number }>(
  id: FormId,
  list: Work[] | undefined,
  recover: (open: OpenWork<Work>) => Promise<Work | undefined>,
) {
  const [open, setOpen] = useDraft<OpenWork<Work> | null>(id, null, openWorkDrafts);
  const listed = useRef(list);
  listed.current = list;
  const lastStoreId = useRef<string>(undefined);
  // The list's page, rendered below this hook, has closed the open work in its own effect by now. `open` is still what
  // was rendered, so that work is recovered all the same.
  useLayoutEffect(() => {
    if (lastStoreId.current === id.storeId) return;
    lastStoreId.current = id.storeId;
    if (!open) return;
    void recover(open)
      .then((saved) =>
        setOpen((now) => (saved && now?.work === open.work ? { work: saved, saved } : now)),
      )
      .catch(console.error);
  });
  const setWork = useCallback(
    (change: SetStateAction<Work | null>) =>
      setOpen((now) => {
        const work = change instanceof Function ? change(now?.work ?? null) : change;
        // `saved` is the work as the list has it: by comparing the two, unsaved changes are found.
        return work && { work, saved: listed.current?.find((saved) => saved.id === work.id) };
      }),
    [setOpen],
  );
  const markSaved = useCallback(
    (saved: Work) => setOpen((now) => (now?.work.id === saved.id ? { ...now, saved } : now)),
    [setOpen],
  );
  return [open?.work, setWork, markSaved] as const;
}
