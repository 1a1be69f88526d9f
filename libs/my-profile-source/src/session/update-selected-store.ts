import type { IPermissionAnswer, ISelectedStore, IStore } from '@mobile/ondra-br-common-components';

/**
 * The opening hours change daily, and alone are no reason to store the record anew. Pages take them from the rights.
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
  const { defaultStore } = payload?.meta_data ?? {};
  if (!defaultStore || !selected) return selected ?? (defaultStore ? { Loja: defaultStore } : null);
  // The service hasn't answered, and what the token says may be older than the stored record.
  if (isFromToken || defaultStore.id !== selected.Loja.id) return selected;
  const changed = changedFields(selected.Loja, defaultStore);
  return changed.length ? { Loja: { ...selected.Loja, ...Object.fromEntries(changed) } } : selected;
}

/** The members that the service has changed. It may send a part of the record alone, with null for all else. */
function changedFields(stored: IStore, sent: IStore) {
  const storedFields = new Map(Object.entries(stored));
  return Object.entries(sent).filter(
    ([name, value]) =>
      !OPENING_HOURS.includes(name) &&
      value !== null &&
      JSON.stringify(value) !== JSON.stringify(storedFields.get(name)),
  );
}
