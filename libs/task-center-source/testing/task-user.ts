import type { IStockRoles } from '@mobile/my-profile-source';
import {
  type IStore,
  type ITask,
  PERMISSIONS,
  type PermissionName,
} from '@mobile/ondra-br-common-components';

interface Rights {
  rights?: PermissionName[];
  roles?: IStockRoles;
  store?: Partial<IStore> | null;
}

/** Somebody in a store, with the rights that the test is about and no others. */
export const taskUser = ({ rights = [], roles = {}, store = {} }: Rights = {}) => ({
  store: store && { Loja: { id: 'B031', Nome: 'Atalaia', ...store } },
  arePermissionsKnown: true,
  hasPermByName: (text: string) => rights.some((right) => PERMISSIONS[right] === text),
  findUserProfile: () => roles,
  handleAnalytics: () => {},
});

export const task = (hash: string, fields: Partial<ITask> = {}): ITask =>
  ({ hash, store: 'B031', type: 'rg', category: 'task', ...fields }) as ITask;
