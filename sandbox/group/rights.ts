import { functionalities, type Scope, scopes, textOf } from './functionalities';
import type { Store } from './stores';

export type Place = Pick<Store, 'id' | 'flag_id' | 'region_id' | 'format_id'>;

export interface Scopes {
  defaultStore?: Place;
  managerStores: string[];
  managerRegions: { id: number }[];
  directorFlags: { id: number }[];
}

/** The formats of neighbourhood stores and pharmacies. Their staff also look after the stock of others like them. */
const SHARED_FORMATS = [7, 9];

/** Whether a right with this scope holds in a store for somebody. */
const holds: Record<Scope, (who: Scopes, where?: Place) => boolean> = {
  'directed banner': ({ directorFlags }, where) =>
    directorFlags.some(({ id }) => id === where?.flag_id),
  'managed region': ({ managerRegions }, where) =>
    managerRegions.some(({ id }) => id === where?.region_id),
  'managed store': ({ managerStores }, where) => managerStores.some((id) => id === where?.id),
  'default store': ({ defaultStore }, where) => !!defaultStore && defaultStore.id === where?.id,
  'default banner': ({ defaultStore }, where) =>
    !!defaultStore && defaultStore.flag_id === where?.flag_id,
  'default or managed store': (who, where) =>
    !!who.defaultStore &&
    (holds['default store'](who, where) ||
      holds['managed store'](who, where) ||
      (SHARED_FORMATS.includes(who.defaultStore.format_id) &&
        who.defaultStore.format_id === where?.format_id)),
  'any scope': (who, where) =>
    !!who.defaultStore &&
    (holds['default or managed store'](who, where) ||
      holds['managed region'](who, where) ||
      holds['directed banner'](who, where)),
};

const scopeByText = new Map(functionalities.map((name) => [textOf(name), scopes[name]]));

/** Says of each right that somebody was given whether it holds in the chosen store. */
export function rightsIn(where: Place | undefined, who: Scopes, roles: string[]) {
  return roles.map((functionality) => {
    const scope = scopeByText.get(functionality);
    return { functionality, canAccess: !scope || holds[scope](who, where) };
  });
}
