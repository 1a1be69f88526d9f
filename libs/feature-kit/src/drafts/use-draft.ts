import { onWake } from '@mobile/platform';
import { type SetStateAction, useCallback, useEffect, useRef, useState } from 'react';
import { type FormId, formDrafts } from './form-drafts';

/**
 * State of a form that outlives the app: what is typed is there again when the same form opens. Leaving the page
 * removes it, and once the form's task has taken its next step, the form is blank. Without an id nothing is kept.
 * @param drafts which kind of drafts. Those in `pendingWork` stay when the page is left
 */
export function useDraft<Typed>(id: FormId | undefined, blank: Typed, drafts = formDrafts) {
  const key = id && JSON.stringify([id.storeId, id.subject, id.form, id.step]);
  const open = () => ({ key, typed: ((id && drafts.find(id)) ?? blank) as Typed });
  const [state, setState] = useState(open);
  let shown = state;
  // The page has gone on to another form, which opens with its own draft.
  if (state.key !== key) {
    shown = open();
    setState(shown);
  }
  const latest = useRef({ id, blank, shown });
  latest.current = { id, blank, shown };
  const isLeft = useRef(false);

  /** Settles once the device has it. */
  const setTyped = useCallback(
    async (change: SetStateAction<Typed>) => {
      const { id, blank, shown } = latest.current;
      const typed = change instanceof Function ? change(shown.typed) : change;
      latest.current.shown = { ...shown, typed };
      setState(latest.current.shown);
      // What comes late, such as the name of a stored photo, must not bring back what was given up.
      if (id && !isLeft.current) await drafts.save(id, typed, blank);
    },
    [drafts],
  );
  const isOfDay = id?.isOfDay ?? false;
  useEffect(() => {
    if (!isOfDay) return;
    // The page may have been left open over night. By then `find` no longer gives such answers.
    return onWake(() => {
      const { id, blank, shown } = latest.current;
      if (!id || shown.typed === blank || drafts.find(id) !== undefined) return;
      latest.current.shown = { ...shown, typed: blank };
      setState(latest.current.shown);
    });
  }, [drafts, isOfDay]);
  useEffect(() => {
    const address = () => `${window.location.pathname}/`;
    const page = address();
    return () => {
      const { id } = latest.current;
      // The form is only left when the address has changed. A page that breaks down keeps its address, and the pages
      // that share a form have addresses below the first one.
      isLeft.current = drafts.isRemovedOnLeave && !address().startsWith(page);
      if (id && isLeft.current && drafts.find(id) !== undefined) {
        void drafts.remove(id);
      }
    };
  }, [drafts]);
  return [shown.typed, setTyped] as const;
}
