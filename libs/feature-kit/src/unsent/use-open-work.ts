import { type SetStateAction, useCallback, useLayoutEffect, useRef } from 'react';
import type { FormId } from '../drafts/form-drafts';
import { useDraft } from '../drafts/use-draft';
import { type OpenWork, openWorks } from './open-work';

/**
 * The piece of work that the user edits, until it is saved or left. If the app ends or another store is chosen before
 * that, nothing must be lost: `recover` gets the work, puts it into the list and gives it as it stands there. This
 * happens when the tool opens again, or when the store changes.
 * @returns the open work; a function that changes, opens or closes it; and one to be called after saving, which tells
 *   with what the work is compared from now on, to see whether there are unsaved changes
 */
export function useOpenWork<Work extends { id: number }>(
  id: FormId,
  list: Work[] | undefined,
  recover: (open: OpenWork<Work>) => Promise<Work | undefined>,
) {
  const [open, setOpen] = useDraft<OpenWork<Work> | null>(id, null, openWorks);
  const listed = useRef(list);
  listed.current = list;
  const lastDrawn = useRef<{ id: FormId; open: OpenWork<Work> | null }>(undefined);
  // The list's page has just closed the open work, in an effect that runs before this one. `open` is still what was
  // rendered, so that work is recovered all the same.
  useLayoutEffect(() => {
    const left = lastDrawn.current;
    lastDrawn.current = { id, open };
    const isSameStore = left?.id.storeId === id.storeId;
    if (isSameStore) return;
    // Work that lay open in this store when the tool was last used.
    if (open) {
      void recover(open)
        .then((saved) =>
          setOpen((now) => (saved && now?.work === open.work ? { work: saved, saved } : now)),
        )
        .catch(console.error);
    }
    // Work that was open in the store before.
    if (!left?.open) return;
    void recover(left.open)
      .then(() => openWorks.removeForUser(left.id))
      .catch(console.error);
  });
  const setWork = useCallback(
    (change: SetStateAction<Work | null>) =>
      setOpen((now) => {
        const work = change instanceof Function ? change(now?.work ?? null) : change;
        return work && { work, saved: listed.current?.find((saved) => saved.id === work.id) };
      }),
    [setOpen],
  );
  const setSaved = useCallback(
    (saved: Work) => setOpen((now) => (now?.work.id === saved.id ? { ...now, saved } : now)),
    [setOpen],
  );
  return [open?.work, setWork, setSaved] as const;
}
