import { fetchOnce, type ReadFrom, useErrorNotice, useFetch } from '@mobile/feature-kit';
import { parseNumber } from '@mobile/platform';
import { useEffect, useMemo, useRef, useState } from 'react';
import type { ISummaryTask } from '../kinds/summary-task';
import { DEFAULT_TASK_LIMIT_QTY, tasksCounter, tasksFetchPaginate } from '../pipelines/pipelines';
import { fetchRows } from './fetch-rows';
import { useChosenStores, useResume } from './resume';

/** Pages that were loaded together: the first one, or at a refresh all that the user had read by then. */
interface Pages {
  tasks: ISummaryTask[];
  /** How many tasks stand before the last of these pages. */
  skip: number;
}

/** The pages that the user has scrolled on to, after the ones that were loaded together. */
interface FurtherPages extends Pages {
  /** The pages that were loaded together. Once they are refreshed, those that follow them no longer count. */
  follows?: Pages;
}

const NO_FURTHER_PAGES: FurtherPages = { tasks: [], skip: 0 };

/** A task that is raised between two requests may move others onto the next page. Then one task is on two pages. */
const withoutRepeats = (tasks: ISummaryTask[]) => [
  ...new Map(tasks.map((task) => [task._id, task])).values(),
];

/** The tasks of a section, page by page, and how many there are in all. */
export function useTaskPages() {
  const { currentTask: chosen, filter, taskOrderBy } = useResume();
  const stores = useChosenStores();
  // `activeEcommerce` is the channel of the online orders, which only the kind `are` has.
  const { activeType, activeEcommerce, activeSection } = chosen;
  const selection = { activeType, activeEcommerce, activeSection };
  const counter = useFetch({
    queryKey: ['count', stores, selection, filter],
    async queryFn({ readFrom }) {
      const pipeline = tasksCounter(stores, selection, filter);
      const [row] = await fetchRows<{ count: number }>(readFrom, stores, pipeline);
      return parseNumber(row?.count) ?? 0;
    },
  });
  const fetchPage = (readFrom: ReadFrom, activeSkip: number) => {
    const pipeline = tasksFetchPaginate(stores, { ...selection, activeSkip }, filter, taskOrderBy);
    return fetchRows<ISummaryTask>(readFrom, stores, pipeline);
  };
  /** Where the last page begins that the user has read. The list must not get shorter when it is refreshed. */
  const lastSkip = useRef(0);
  const readPages = useFetch({
    // biome-ignore lint/nursery/useTanstackQueryExhaustiveDependencies: further pages are read by `loadMore`
    queryKey: ['pages', stores, selection, filter, taskOrderBy],
    async queryFn({ readFrom, isBackground }): Promise<Pages> {
      const last = isBackground ? lastSkip.current : 0;
      const tasks: ISummaryTask[] = [];
      for (let skip = 0; ; skip += DEFAULT_TASK_LIMIT_QTY) {
        const page = await fetchPage(readFrom, skip);
        tasks.push(...page);
        if (page.length === 0 || skip >= last) return { tasks, skip };
      }
    },
  });
  const [failures, setFailures] = useState(0);
  useErrorNotice(counter.hasFailed, 'Erro ao pesquisar a quantidade de tarefas');
  useErrorNotice(readPages.hasFailed, 'Erro ao pesquisar tarefas');
  useErrorNotice(failures, 'Erro ao pesquisar tarefas');

  const count = counter.data;
  // The list is shown once its first page and its count are both there.
  const basePages = count === undefined ? undefined : readPages.data;
  const [scrolledPages, setScrolledPages] = useState(NO_FURTHER_PAGES);
  const further =
    basePages && scrolledPages.follows === basePages ? scrolledPages : NO_FURTHER_PAGES;
  const [isLoading, setLoading] = useState(false);
  const tasks = useMemo(
    () => basePages && withoutRepeats([...basePages.tasks, ...further.tasks]),
    [basePages, further.tasks],
  );
  const skip = Math.max(basePages?.skip ?? 0, further.skip);
  useEffect(() => {
    lastSkip.current = skip;
  }, [skip]);

  const loadMore = async () => {
    setLoading(true);
    try {
      const next = skip + DEFAULT_TASK_LIMIT_QTY;
      const page = await fetchOnce(
        { because: 'A refresh of the list loads all its pages anew' },
        (readFrom) => fetchPage(readFrom, next),
      );
      setScrolledPages({ follows: basePages, tasks: [...further.tasks, ...page], skip: next });
      return true;
    } catch (error) {
      console.error((error as Error).message);
      setFailures((before) => before + 1);
      return false;
    } finally {
      setLoading(false);
    }
  };
  const refetch = () => {
    counter.refetch();
    readPages.refetch();
  };
  return {
    count: basePages && count,
    tasks,
    hasMore: (count ?? 0) > skip + DEFAULT_TASK_LIMIT_QTY,
    isLoading,
    loadMore,
    hasFailed: counter.hasFailed || readPages.hasFailed,
    refetch,
  };
}
