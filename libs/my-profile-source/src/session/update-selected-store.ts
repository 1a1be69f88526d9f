import type { IPermissionAnswer, ISelectedStore, IStore } from '@mobile/ondra-br-common-components';

/** These change daily, and alone are no reason to store the record anew. Pages take them from the rights. */
const OPENING_HOURS = ['hojeInicio', 'hojeFim'];

/**
 * The chosen store after a check of the rights; at first, the user's own. If both are the same, the stored record may
 * be months old: what has changed since is taken over.
 */
export function updateSelectedStore(
  { payload, isFromToken }: IPermissionAnswer,
  selected: ISelectedStore | null,
): ISelectedStore | null {
  const { defaultStore } = payload?.meta_data ?? {};
  if (!defaultStore || !selected) return selected ?? (defaultStore ? { Loja: defaultStore } : null);
  // The service hasn't answered, and the token may be older than the stored record.
  if (isFromToken || defaultStore.id !== selected.Loja.id) return selected;
  const changed = changedFields(selected.Loja, defaultStore);
  return changed.length ? { Loja: { ...selected.Loja, ...Object.fromEntries(changed) } } : selected;
}

/** The service may send only a part of the record, with null for all else. */
function changedFields(stored: IStore, sent: IStore) {
  const storedFields = new Map(Object.entries(stored));
  return Object.entries(sent).filter(
    ([name, value]) =>
      !OPENING_HOURS.includes(name) &&
      value !== null &&
      JSON.stringify(value) !== JSON.stringify(storedFields.get(name)),
  );
}
