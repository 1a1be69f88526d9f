import {
  AuthClient,
  type IPermissionAnswer,
  type ISelectedStore,
} from '@mobile/ondra-br-common-components';
import { listOfRecords, parseNumber } from '@mobile/platform';
import { type IUserPermissions, storePermissionQueries } from './permission-queries';
import { readStore } from './read-store';

/** Banners or regions with their ids as numbers, as rules compare them. */
const places = (list: unknown): { id: number }[] =>
  (listOfRecords(list) ?? []).map((place) => ({ ...place, id: parseNumber(place.id) }));

/** Reads the user's rights from the service's answer, or from the token. */
export function rightsOf({ payload, permissions }: IPermissionAnswer): IUserPermissions {
  const { defaultStore, directorFlags, managerRegions, managerStores } = payload?.meta_data ?? {};
  return {
    roles: listOfRecords(permissions) ?? [],
    userDefinition: {
      defaultStore: defaultStore ?? undefined,
      directorFlags: places(directorFlags),
      managerRegions: places(managerRegions),
      managerStores: managerStores ?? [],
    },
  };
}

/** Whether the home will probably have a managers' tab, by the token. The service tells for certain a moment later. */
export function expectsManagerTab(store: ISelectedStore | null): boolean {
  const token = AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN', ''));
  if (!token) return false;
  const home = token.payload?.meta_data?.defaultStore;
  const permissions = AuthClient.getPermissions(token, home, store?.Loja);
  const rights = rightsOf({ payload: token.payload, permissions });
  return storePermissionQueries(rights, readStore(store)).hasManagerTabPermission();
}
