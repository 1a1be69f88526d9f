import {
  AuthClient,
  type IPermissionAnswer,
  type ISelectedStore,
} from '@mobile/ondra-br-common-components';
import { listOfRecords, readNumber } from '@mobile/platform';
import { type IUserPermissions, storePermissionQueries } from './permission-queries';
import { readStore } from './read-store';

/** Banners and regions, which rules know by their numbers. */
const places = (list: unknown): { id: number }[] =>
  (listOfRecords(list) ?? []).map((place) => ({ ...place, id: readNumber(place.id) }));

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

/** What the token says of the managers' tab, before the service has told the rights. */
export function expectsManagerTab(store: ISelectedStore | null): boolean {
  const token = AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN', ''));
  if (!token) return false;
  const home = token.payload?.meta_data?.defaultStore;
  const permissions = AuthClient.getPermissions(token, home, store?.Loja);
  const rights = rightsOf({ payload: token.payload, permissions });
  return storePermissionQueries(rights, readStore(store)).hasManagerTabPermission();
}
