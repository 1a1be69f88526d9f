import { createIndicator } from '../indicator/create-indicator';

/** How full one kind of deposit is, in places and percent: of all places, or the unblocked ones. */
export interface IOcupCd {
  createdAt?: string;
  /** "S" dry, "F" cold. */
  type: string;
  deposit_type: string;
  deposit_type_desc: string;
  total_position_by_type: number | string;
  total_position_empty_by_type: number | string;
  total_position_unblocked_by_type: number | string;
  total_position_empty_unblocked_by_type: number | string;
  percent_position_by_type: number | string;
  percent_position_unblocked_by_type: number | string;
}

export const ALL_POSITIONS = 'Todas as Posições';
export const UNBLOCKED = 'Posições Desbloqueadas';

/** Tabs, with the `type` of their rows. */
export const STORAGE_TABS: Record<string, string> = { Secos: 'S', Frios: 'F' };

export const { Provider: OcupCdProvider, useIndicator: useOcupCd } = createIndicator({
  endpoint: 'ocup-cd',
  sendsStoreId: true,
  showsCreatedAt: true,
  defaultFilters: { position: ALL_POSITIONS }, // chooses figures, not rows
  firstTab: 'Secos',
  isVisible: ({ type }: IOcupCd, { tab }) => type === STORAGE_TABS[tab],
  filterOptions: {}, // the filter page has two fixed ones
});
