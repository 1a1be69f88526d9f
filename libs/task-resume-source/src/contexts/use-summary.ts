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
import { everything } from '../scope/selection';
import type { IStatsRow } from '../stats/stats';
import { type AskRows, useStoreRows } from './use-store-rows';

const askSummary: AskRows<ISummaryRow> = (readFrom, stores) =>
  readFrom(TasksClient).findTasksByAggregation<ISummaryRow>(taskResume(stores));
const askStats: AskRows<IStatsRow> = (readFrom, stores) =>
  readFrom(TasksClient).findTasksByStats<IStatsRow>(statsAgg(stores));

/** The stores that the user may look into, which of them are chosen (all, at first), and what those have to do. */
export function useSummary() {
  const { userPerm, arePermissionsKnown, hasResumeGeneralPermission, handleAnalytics } =
    useProfile();
  const [stores, setStores] = useState<ISecurityStore[]>();
  const [hasScopeFailed, setScopeFailed] = useState(false);
  const [chosen, setChosen] = useState<Selection>();
  const summary = useStoreRows(askSummary, 'Erro ao pesquisar tarefas pendentes');
  const stats = useStoreRows(askStats, 'Erro ao pesquisar estatisticas');

  const units = useMemo(() => getDistinctData(stores ?? []), [stores]);
  const allUnits = useMemo(() => stores && everything(units), [stores, units]);
  const activesOrg = chosen ?? allUnits;
  /** What is chosen by the time an answer comes. */
  const newest = useRef({ chosen, activesOrg });
  newest.current = { chosen, activesOrg };

  const { load: loadSummary, clear } = summary;
  const { load: loadStats } = stats;
  const search = useCallback(
    async (ids: string[]) => {
      void loadStats(ids);
      await loadSummary(ids);
    },
    [loadStats, loadSummary],
  );
  /** Loads the summary of the stores that are chosen now. */
  const fetchOrganization = useCallback(async () => {
    const { activesOrg } = newest.current;
    if (!activesOrg) return;
    if (activesOrg.stores.length > 0) await search(activesOrg.stores);
    else clear();
  }, [search, clear]);

  const [loadStores] = useState(() =>
    takeLatest(async (isLatest, scope: string) => {
      setScopeFailed(false);
      const found = await fetchOnce(
        { because: 'The stores are asked for anew with the rights' },
        (readFrom) => readFrom(SecurityClient).findStoresCanUse(scope),
      );
      if (!isLatest()) return;
      setScopeFailed(!found);
      if (!found) return;
      // An empty answer doesn't replace the stores that are known already.
      setStores((before) => (found.length > 0 ? found : (before ?? found)));
      const ids = newest.current.chosen?.stores ?? found.map(({ id }) => id);
      if (found.length > 0 && ids.length > 0) await search([...new Set(ids)]);
    }),
  );
  /** Whether the user may look into all stores, or into those of a banner, of a region, or only the own one. */
  const scope = hasResumeGeneralPermission();
  const retryScope = useCallback(() => loadStores(scope), [loadStores, scope]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new rights are a reason to ask again
  useEffect(() => {
    if (arePermissionsKnown) retryScope();
  }, [arePermissionsKnown, userPerm, retryScope]);

  const isScopeLoading = !stores && !hasScopeFailed;
  const { rows } = summary;
  const capabilities = useMemo(() => updateSummaryCapabilities(units, rows ?? []), [units, rows]);
  const pendings = useMemo(() => rows && consolidateSummary(rows), [rows]);
  return {
    handleAnalytics,
    capabilities,
    activesOrg,
    setActivesOrg: setChosen,
    /** Pending tasks by kind. Undefined until they are known. */
    pendings,
    summary: { ...summary, isLoading: isScopeLoading || summary.isLoading },
    stats: { ...stats, isLoading: isScopeLoading || stats.isLoading },
    /** Nobody knows which stores the user may look into: the question has failed, and there is no earlier answer. */
    isScopeMissing: hasScopeFailed && !stores,
    retryScope,
    fetchOrganization,
  };
}
