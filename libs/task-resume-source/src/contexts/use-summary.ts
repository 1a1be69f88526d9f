import { fetchOnce, takeLatest } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type ISecurityStore,
  SecurityClient,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { statsAgg, taskResume } from '../pipelines/pipelines';
import {
  consolidateSummary,
  getDistinctData,
  type ISummaryRow,
  type Selection,
  updateSummaryCapabilities,
} from '../scope/organisation';
import { selectAll } from '../scope/selection';
import type { IStatsRow } from '../stats/stats';
import { type FetchRows, useStoreRows } from './use-store-rows';

const fetchSummary: FetchRows<ISummaryRow> = (readFrom, stores) =>
  readFrom(TasksClient).findTasksByAggregation<ISummaryRow>(taskResume(stores));
const fetchStats: FetchRows<IStatsRow> = (readFrom, stores) =>
  readFrom(TasksClient).findTasksByStats<IStatsRow>(statsAgg(stores));

/** The stores that the user may look into, which of them are selected (all, at first), and what those have to do. */
export function useSummary() {
  const {
    userPerm,
    arePermissionsKnown,
    hasResumeGeneralPermission: getScope,
    handleAnalytics,
  } = useProfile();
  const [stores, setStores] = useState<ISecurityStore[]>();
  const [haveStoresFailed, setStoresFailed] = useState(false);
  const [selected, setSelected] = useState<Selection>();
  /** How many tasks of each kind wait in each store. */
  const summary = useStoreRows(fetchSummary, 'Erro ao pesquisar tarefas pendentes');
  /** How many tasks of each store and kind were finished, were cancelled or wait. */
  const stats = useStoreRows(fetchStats, 'Erro ao pesquisar estatisticas');

  /** The banners, regions and stores that the user may look into. */
  const units = useMemo(() => getDistinctData(stores ?? []), [stores]);
  const allUnits = useMemo(() => stores && selectAll(units), [stores, units]);
  /** The selected banners, regions and stores. */
  const activesOrg = selected ?? allUnits;
  /** What is selected by the time an answer comes. */
  const latest = useRef({ selected, activesOrg });
  latest.current = { selected, activesOrg };

  const { load: loadSummary, clear } = summary;
  const { load: loadStats } = stats;
  const search = useCallback(
    async (ids: string[]) => {
      void loadStats(ids);
      await loadSummary(ids);
    },
    [loadStats, loadSummary],
  );
  /** Counts anew what the selected stores have to do and have done. */
  const fetchOrganization = useCallback(async () => {
    const { activesOrg } = latest.current;
    if (!activesOrg) return;
    if (activesOrg.stores.length > 0) await search(activesOrg.stores);
    else clear();
  }, [search, clear]);

  const [loadStores] = useState(() =>
    takeLatest(async (isLatest, scope: string) => {
      setStoresFailed(false);
      const found = await fetchOnce({ because: 'New rights load the stores again' }, (readFrom) =>
        readFrom(SecurityClient).findStoresCanUse(scope),
      );
      if (!isLatest()) return;
      setStoresFailed(!found);
      if (!found) return;
      // An empty answer doesn't replace the stores that are known already.
      setStores((before) => (found.length > 0 ? found : (before ?? found)));
      // What the user has selected stays so, whatever the new rights are.
      const ids = latest.current.selected?.stores ?? found.map(({ id }) => id);
      if (found.length > 0 && ids.length > 0) await search([...new Set(ids)]);
    }),
  );
  /** Whether the user may look into all stores, or into those of a banner, of a region, or only the own one. */
  const scope = getScope();
  const retryStores = useCallback(() => loadStores(scope), [loadStores, scope]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new rights are a reason to ask again
  useEffect(() => {
    if (arePermissionsKnown) retryStores();
  }, [arePermissionsKnown, userPerm, retryStores]);

  const areStoresLoading = !stores && !haveStoresFailed;
  const { rows } = summary;
  const capabilities = useMemo(() => updateSummaryCapabilities(units, rows ?? []), [units, rows]);
  const pendings = useMemo(() => rows && consolidateSummary(rows), [rows]);
  return {
    /** Reports what the user opens. */
    handleAnalytics,
    /** The same `units` with the number of tasks that wait there. */
    capabilities,
    activesOrg,
    setActivesOrg: setSelected,
    /** Pending tasks by kind. Undefined until they are known. */
    pendings,
    summary: { ...summary, isLoading: areStoresLoading || summary.isLoading },
    stats: { ...stats, isLoading: areStoresLoading || stats.isLoading },
    /** Loading the stores that the user may look into has failed, and none are known from before. */
    areStoresMissing: haveStoresFailed && !stores,
    retryStores,
    fetchOrganization,
  };
}
