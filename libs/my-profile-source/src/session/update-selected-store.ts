import type { IPermissionAnswer, ISelectedStore, IStore } from '@mobile/ondra-br-common-components';

/**
 * The opening hours are of one day alone, so they aren't kept. Pages take them from the rights, which are checked
 * daily.
 */
const OPENING_HOURS = ['hojeInicio', 'hojeFim'];

/**
 * The store in which the user works after a check of their rights: the chosen one or, at first, their own. If both are
 * the same, the stored record may be months old: the members that have changed since are taken over.
 */
export function updateSelectedStore(
  { payload, isFromToken }: IPermissionAnswer,
  selected: ISelectedStore | null,
): ISelectedStore | null {
  const own = payload?.meta_data?.defaultStore;
  if (!own || !selected) return selected ?? (own ? { Loja: own } : null);
  if (isFromToken || own.id !== selected.Loja.id) return selected;
  const changed = changedFields(selected.Loja, own);
  return changed.length ? { Loja: { ...selected.Loja, ...Object.fromEntries(changed) } } : selected;
}

/** The members that the service has changed. */
function changedFields(stored: IStore, sent: IStore) {
  const known = new Map(Object.entries(stored));
  return Object.entries(sent).filter(
    ([name, value]) =>
      !OPENING_HOURS.includes(name) &&
      value !== null &&
      JSON.stringify(value) !== JSON.stringify(known.get(name)),
  );
}
