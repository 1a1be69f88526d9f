import { functionalities, getFunctionalityText, type Scope, scopes } from './functionalities';
import { FORMATS, type Store } from './stores';

export type ScopedStore = Pick<Store, 'id' | 'flag_id' | 'region_id' | 'format_id'>;

export interface UserScopes {
  defaultStore?: ScopedStore;
  managerStores: string[];
  managerRegions: { id: number }[];
  directorFlags: { id: number }[];
}

/** The staff of these stores also look after the stock of others like them. */
const SHARED_FORMATS = [FORMATS.neighbourhood.id, FORMATS.pharmacy.id];

const isInScope: Record<Scope, (user: UserScopes, store?: ScopedStore) => boolean> = {
  'directed banner': ({ directorFlags }, store) =>
    directorFlags.some(({ id }) => id === store?.flag_id),
  'managed region': ({ managerRegions }, store) =>
    managerRegions.some(({ id }) => id === store?.region_id),
  'managed store': ({ managerStores }, store) => managerStores.some((id) => id === store?.id),
  'default store': ({ defaultStore }, store) => !!defaultStore && defaultStore.id === store?.id,
  'default banner': ({ defaultStore }, store) =>
    !!defaultStore && defaultStore.flag_id === store?.flag_id,
  // The next two hold nowhere for users without a default store, whatever they manage. The service has these rules.
  'default or managed store': (user, store) =>
    !!user.defaultStore &&
    (isInScope['default store'](user, store) ||
      isInScope['managed store'](user, store) ||
      (SHARED_FORMATS.includes(user.defaultStore.format_id) &&
        user.defaultStore.format_id === store?.format_id)),
  'default, managed or directed': (user, store) =>
    !!user.defaultStore &&
    (isInScope['default or managed store'](user, store) ||
      isInScope['managed region'](user, store) ||
      isInScope['directed banner'](user, store)),
};

const scopeByText = new Map(
  functionalities.map((name) => [getFunctionalityText(name), scopes[name]]),
);

/** @param roles the texts of the user's rights, as the token has them */
export function getRightsInStore(
  store: ScopedStore | undefined,
  user: UserScopes,
  roles: string[],
) {
  return roles.map((functionality) => {
    const scope = scopeByText.get(functionality);
    return { functionality, canAccess: !scope || isInScope[scope](user, store) };
  });
}
