import { askOnce, latest } from '@mobile/feature-kit';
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

const askSummary: AskRows<ISummaryRow> = (from, stores) =>
  from(TasksClient).findTasksByAggregation<ISummaryRow>(taskResume(stores));
const askStats: AskRows<IStatsRow> = (from, stores) =>
  from(TasksClient).findTasksByStats<IStatsRow>(statsAgg(stores));

/** The stores that the user may look into, which of them are chosen (all, at first), and what those have to do. */
export function useSummary() {
  const { userPerm, areRightsKnown, hasResumeGeneralPermission, handleAnalytics } = useProfile();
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
    latest(async (isNewest, scope: string) => {
      setScopeFailed(false);
      const found = await askOnce(
        { because: 'The stores are asked for anew with the rights' },
        (from) => from(SecurityClient).findStoresCanUse(scope),
      );
      if (!isNewest()) return;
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
    if (areRightsKnown) retryScope();
  }, [areRightsKnown, userPerm, retryScope]);

  const isScopeComing = !stores && !hasScopeFailed;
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
    summary: { ...summary, isComing: isScopeComing || summary.isComing },
    stats: { ...stats, isComing: isScopeComing || stats.isComing },
    /** Nobody knows which stores the user may look into: the question has failed, and there is no earlier answer. */
    isScopeMissing: hasScopeFailed && !stores,
    retryScope,
    fetchOrganization,
  };
}
