import { AuthClient, type ISelectedStore } from '@mobile/ondra-br-common-components';
import { parsePermissions } from './parse-permissions';
import { storePermissionQueries } from './permission-queries';
import { withNumericIds } from './with-numeric-ids';

/** Whether the home will probably have the tab "Gestão", by the token. The service tells for certain a moment later. */
export function expectsManagerTab(store: ISelectedStore | null): boolean {
  const token = AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN', ''));
  if (!token) return false;
  const defaultStore = token.payload?.meta_data?.defaultStore;
  const permissions = AuthClient.getPermissions(token, defaultStore, store?.Loja);
  const userPerm = parsePermissions({ payload: token.payload, permissions });
  return storePermissionQueries(userPerm, withNumericIds(store)).hasManagerTabPermission();
}
