import { latest, notify } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type ISecurityStore,
  initialTaskFilter,
  SecurityClient,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { DEFAULT_SECTION_ORDER } from '@mobile/task-kind';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { ISummaryTask } from '../kinds/summary-task';
import type { IDrillDown } from '../pipelines/match';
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

/** What was asked for: on its way, failed, or there. */
interface Loaded<Row> {
  rows: Row[];
  isComing: boolean;
  hasFailed: boolean;
}

const NOTHING = { rows: [] as never[], isComing: true, hasFailed: false };

/** Loads rows for some stores; only the newest question counts, and a failure keeps what was there. */
function useStoreRows<Row>(
  ask: (stores: string[]) => Promise<{ status: number; message: string; data: Row[] }>,
  complaint: string,
) {
  const [loaded, setLoaded] = useState<Loaded<Row>>(NOTHING);
  const [load] = useState(() =>
    latest(async (isNewest, stores: string[]) => {
      setLoaded((before) => ({ ...before, isComing: true }));
      const { status, message, data } = await ask(stores);
      if (!isNewest()) return;
      if (status < 400 && Array.isArray(data)) {
        setLoaded({ rows: data, isComing: false, hasFailed: false });
        return;
      }
      console.error(message);
      notify('error', complaint);
      setLoaded((before) => ({ ...before, isComing: false, hasFailed: true }));
    }),
  );
  const clear = useCallback(() => {
    load.drop();
    setLoaded({ ...NOTHING, isComing: false });
  }, [load]);
  return { ...loaded, load, clear };
}

const askSummary = (stores: string[]) =>
  TasksClient.findTasksByAggregation<ISummaryRow>(taskResume(stores));
const askStats = (stores: string[]) => TasksClient.findTasksByStats<IStatsRow>(statsAgg(stores));

function useSummary() {
  const { userAD, userPerm, hasResumeGeneralPermission, handleAnalytics } = useProfile();
  const [stores, setStores] = useState<ISecurityStore[]>();
  const [isScopeMissing, setScopeMissing] = useState(false);
  const [chosen, setChosen] = useState<Selection>();
  const summary = useStoreRows(askSummary, 'Erro ao pesquisar tarefas pendentes');
  const stats = useStoreRows(askStats, 'Erro ao pesquisar estatisticas');

  const units = useMemo(() => getDistinctData(stores ?? []), [stores]);
  const activesOrg = chosen ?? (stores ? everything(units) : undefined);
  const now = useRef(activesOrg);
  now.current = activesOrg;

  const { load: loadSummary, clear } = summary;
  const { load: loadStats } = stats;
  const search = useCallback(
    async (ids: string[]) => {
      void loadStats(ids);
      await loadSummary(ids);
    },
    [loadStats, loadSummary],
  );
  /** For what is chosen now. */
  const fetchOrganization = useCallback(async () => {
    if (!now.current) return;
    if (now.current.stores.length > 0) await search(now.current.stores);
    else clear();
  }, [search, clear]);

  const [loadStores] = useState(() =>
    latest(async (isNewest, word: string) => {
      setScopeMissing(false);
      const found = await SecurityClient.findStoresCanUse(word);
      if (!isNewest()) return;
      setScopeMissing(!found);
      if (!found) return;
      setStores(found);
      const ids = now.current?.stores ?? found.map(({ id }) => id);
      if (found.length > 0 && ids.length > 0) await search([...new Set(ids)]);
    }),
  );
  const scope = hasResumeGeneralPermission();
  const retryScope = useCallback(() => loadStores(scope), [loadStores, scope]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new rights are a reason to ask again
  useEffect(() => {
    if (userAD) retryScope();
  }, [userAD, userPerm, retryScope]);

  const capabilities = useMemo(
    () => updateSummaryCapabilities(units, summary.rows),
    [units, summary.rows],
  );
  const pendings = useMemo(() => consolidateSummary(summary.rows), [summary.rows]);
  return {
    handleAnalytics,
    capabilities,
    activesOrg,
    setActivesOrg: setChosen,
    pendings,
    summary,
    stats,
    /** The stores that the user may look into could not be had. */
    isScopeMissing,
    isScopeEmpty: stores?.length === 0,
    retryScope,
    fetchOrganization,
  };
}

const NO_KIND: IDrillDown & { activeTask?: ISummaryTask } = { activeType: '' };

/** The way down to one task, and how its lists are narrowed and ordered. */
function useDrillDown() {
  const [currentTask, setCurrentTask] = useState(NO_KIND);
  const [filter, setFilter] = useState(initialTaskFilter);
  const [sectionOrder, setSectionOrder] = useState<string>(DEFAULT_SECTION_ORDER);
  const [taskOrderBy, setTaskOrderBy] = useState('createdAsc');
  return {
    currentTask,
    setCurrentTask,
    filter,
    setFilter,
    sectionOrder,
    setSectionOrder,
    taskOrderBy,
    setTaskOrderBy,
  };
}

const ResumeContext = createContext({} as ReturnType<typeof useSummary & typeof useDrillDown>);

export function ResumeProvider({ children }: { children: ReactNode }) {
  const summary = useSummary();
  const drillDown = useDrillDown();
  return <ResumeContext value={{ ...summary, ...drillDown } as never}>{children}</ResumeContext>;
}

export const useResume = () =>
  useContext(ResumeContext) as ReturnType<typeof useSummary> & ReturnType<typeof useDrillDown>;
