import { path } from '@mobile/platform';

export const BASE_PATH = '/checklist';

/** What a review of one store's day is about. */
export interface StoreDay {
  /** The role of the reviewer: "manager", "regional" or "general". */
  role: string;
  store: string;
  /** The day is the date part of this ISO text. */
  date: string;
}

/** The addresses of the screens. */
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
