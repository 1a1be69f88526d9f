import { type SetStateAction, useCallback, useRef, useState } from 'react';
import { type FormId, formDrafts } from './form-drafts';

/**
 * State of a form that outlives the page and the app: whatever is typed is on the device at once, and there again when
 * the same form opens. Once its subject has moved on, the form is blank. Without an id nothing is kept.
 */
export function useDraft<Typed>(id: FormId | undefined, blank: Typed) {
  const key = id && JSON.stringify([id.storeId, id.subject, id.form, id.step]);
  const open = () => ({ key, typed: ((id && formDrafts.find(id)) ?? blank) as Typed });
  const [state, setState] = useState(open);
  let shown = state;
  if (state.key !== key) {
    shown = open();
    setState(shown);
  }
  const now = useRef({ id, blank, shown });
  now.current = { id, blank, shown };

  const setTyped = useCallback((change: SetStateAction<Typed>) => {
    const { id, blank, shown } = now.current;
    const typed = change instanceof Function ? change(shown.typed) : change;
    now.current.shown = { ...shown, typed };
    setState(now.current.shown);
    if (id) void formDrafts.keep(id, typed, blank);
  }, []);
  return [shown.typed, setTyped] as const;
}
