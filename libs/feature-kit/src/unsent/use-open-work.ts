import { type SetStateAction, useCallback, useLayoutEffect, useRef } from 'react';
import type { FormId } from '../drafts/form-drafts';
import { useDraft } from '../drafts/use-draft';
import { type OpenWork, openWorks } from './open-work';

/**
 * The piece of work that the user edits, until it is saved or left. Sometimes it can be neither, because the app ends
 * or another store is chosen. Then it is handed to `recover`, which puts it into the list and gives it as it stands
 * there.
 */
export function useOpenWork<Work extends { id: number }>(
  id: FormId,
  list: Work[] | undefined,
  recover: (open: OpenWork<Work>) => Promise<Work | undefined>,
) {
  const [open, setOpen] = useDraft<OpenWork<Work> | null>(id, null, openWorks);
  const listed = useRef(list);
  listed.current = list;
  const before = useRef<{ id: FormId; open: OpenWork<Work> | null }>(undefined);
  // The list's page closes the open work in an effect that runs before this one. Here `open` still holds what was
  // drawn.
  useLayoutEffect(() => {
    const left = before.current;
    before.current = { id, open };
    if (left?.id.storeId === id.storeId) return;
    if (open) {
      void recover(open)
        .then((saved) =>
          setOpen((now) => (saved && now?.work === open.work ? { work: saved, saved } : now)),
        )
        .catch(console.error);
    }
    if (!left?.open) return;
    void recover(left.open)
      .then(() => openWorks.drop(left.id))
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
