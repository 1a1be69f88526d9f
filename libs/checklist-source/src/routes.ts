import { path } from '@mobile/platform';

export const BASE_PATH = '/checklist';

export interface StoreDay {
  /** Who reviews: the store's "manager", its "regional" one, or "general". */
  role: string;
  store: string;
  /** In ISO format. Only the date counts. */
  date: string;
}

export const routes = {
  menu: BASE_PATH,
  daily: (id: string) => path`/checklist/daily/${id}`,
  activity: (id: string, activityId: string) => path`/checklist/daily/${id}/activity/${activityId}`,
  manager: ({ role, store, date }: StoreDay) => path`/checklist/${role}/${store}/${date}`,
  managerRevision: ({ role, store, date }: StoreDay, type: 'OPEN' | 'CLOSE') =>
    path`/checklist/${role}/${store}/${date}/revision/${type}`,
  managerDetail: ({ role, store, date }: StoreDay, type: 'OPEN' | 'CLOSE', activityId: string) =>
    path`/checklist/${role}/${store}/${date}/revision/${type}/detail/${activityId}`,
  regional: '/checklist/regional',
  regionalFilter: '/checklist/regional/filter',
};
