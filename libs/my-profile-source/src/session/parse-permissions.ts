import type { IPermissionAnswer } from '@mobile/ondra-br-common-components';
import { listOfRecords, parseNumber } from '@mobile/platform';
import type { IUserPermissions } from './permission-queries';

/** Banners or regions. Rules compare their ids with numbers. */
const withNumberIds = (list: unknown): { id: number }[] =>
  (listOfRecords(list) ?? []).map((row) => ({ ...row, id: parseNumber(row.id) }));

/** From the service's answer, or from the token. */
export function parsePermissions({ payload, permissions }: IPermissionAnswer): IUserPermissions {
  const { defaultStore, directorFlags, managerRegions, managerStores } = payload?.meta_data ?? {};
  return {
    roles: listOfRecords(permissions) ?? [],
    userDefinition: {
      defaultStore: defaultStore ?? undefined,
      directorFlags: withNumberIds(directorFlags),
      managerRegions: withNumberIds(managerRegions),
      managerStores: managerStores ?? [],
    },
  };
}
