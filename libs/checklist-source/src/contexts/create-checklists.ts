import { createSharedState, type SharedState } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import type { QueryClient } from '@tanstack/react-query';
import type { Daily, DailyStatistics } from '../daily';
import { formatToday } from '../hours/review-day';
import { DEFAULT_FILTER, type FilterRevision } from '../review/filter-revision';
import type { ReviewState } from '../review/review-states';
import type { Summaries } from '../sync/load-summary';
import { REUSE_RUNNING_FETCH, SUMMARY_QUERY } from './query-settings';

/** A store's checklist in the regional review. */
export type StoreStatistics = DailyStatistics & {
  /** How far it is, for reviewers. */
  stateParsed?: ReviewState;
};

/** What `useChecklist` gives. */
export interface Checklists {
  handleAnalytics(view: string, params?: Record<string, unknown>): void;
  store: Profile['store'];
  /** The chosen store's checklists of today, from `BackgroundSync`; undefined until first loaded. */
  dailyChecklists?: Daily[];
  /** Today's checklists could not be loaded, and the device has none either. */
  areChecklistsUnavailable: boolean;
  refetchChecklists(): Promise<void>;
  /** Shows in the lists at once what this phone has just changed. */
  showChange(changed: Pick<Daily, '_id'> & Partial<Daily>): void;
  /** The index of the category last looked at, kept while an activity is answered. */
  activeTab: number;
  setActiveTab(index: number): void;
  /** Answers are being sent. */
  isSynchronizing: boolean;
  /** An activity is being answered: meanwhile no answers are sent in the background. */
  isSyncDisabled: boolean;
  setDisableSync(isDisabled: boolean): void;
  /** Stored photos that no answer needs any more. */
  photosToDelete: string[];
  setPhotosToDelete(next: string[] | ((names: string[]) => string[])): void;
  /** The day of the regional review, in ISO format. */
  revisionDate: string;
  /** The user has picked that day. Until then it is today. */
  isDayPicked: boolean;
  setRevisionDate(date: string, options?: { isDayPicked: boolean }): void;
  statistics: StoreStatistics[];
  setStatistics(statistics: StoreStatistics[]): void;
  /** Stores of the regional review, for modules that are built elsewhere. */
  domainStores: string[];
  setDomainStores(ids: string[]): void;
  filterRevision: FilterRevision;
  setFilterRevision(filter: FilterRevision): void;
}

/** What the checklist screens share while somebody is signed in. */
export function createChecklists(
  queryClient: QueryClient,
  user: Pick<Checklists, 'store' | 'handleAnalytics'>,
): SharedState<Checklists> {
  const setter =
    <Name extends keyof Checklists>(name: Name) =>
    (value: Checklists[Name]): void =>
      state.set({ [name]: value });

  const state: SharedState<Checklists> = createSharedState<Checklists>({
    ...user,
    areChecklistsUnavailable: false,
    refetchChecklists: () =>
      queryClient.refetchQueries(
        { queryKey: [SUMMARY_QUERY], type: 'active' },
        REUSE_RUNNING_FETCH,
      ),
    async showChange(changed) {
      const lists = { queryKey: [SUMMARY_QUERY] };
      // A load under way would bring back the state from before the change.
      await queryClient.cancelQueries(lists);
      queryClient.setQueriesData<Summaries>(lists, (known) => {
        const change = (it: Daily) => (it._id === changed._id ? { ...it, ...changed } : it);
        return known && { ...known, checklists: known.checklists.map(change) };
      });
      void queryClient.invalidateQueries(lists);
    },
    dailyChecklists: undefined,
    activeTab: 0,
    setActiveTab: setter('activeTab'),
    isSynchronizing: false,
    isSyncDisabled: false,
    setDisableSync: setter('isSyncDisabled'),
    photosToDelete: [],
    setPhotosToDelete(next) {
      const { photosToDelete } = state.get();
      state.set({ photosToDelete: typeof next === 'function' ? next(photosToDelete) : next });
    },
    revisionDate: formatToday(),
    isDayPicked: false,
    setRevisionDate: (revisionDate, { isDayPicked } = { isDayPicked: false }) =>
      state.set({ revisionDate, isDayPicked }),
    statistics: [],
    setStatistics: setter('statistics'),
    domainStores: [],
    setDomainStores: setter('domainStores'),
    filterRevision: DEFAULT_FILTER,
    setFilterRevision: setter('filterRevision'),
  });
  return state;
}
