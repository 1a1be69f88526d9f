import {
  type FetchContext,
  fetchOnce,
  type ReadFrom,
  useErrorNotice,
  useFetch,
} from '@mobile/feature-kit';
import { parseNumber } from '@mobile/platform';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ISummaryTask } from '../kinds/summary-task';
import { DEFAULT_TASK_LIMIT_QTY, tasksCounter, tasksFetchPaginate } from '../pipelines/pipelines';
import { findRows } from './find-rows';
import { usePageStores, useResume } from './resume';

/** Pages that were loaded together: the first one, or at a renewal all that the user had read by then. */
interface Pages {
  tasks: ISummaryTask[];
  /** How many tasks stand before the last of these pages. */
  skip: number;
}

/** The pages that the user has scrolled on to, after the ones that were loaded together. */
interface More extends Pages {
  /** The pages that were loaded together. Once they are renewed, the pages that followed them no longer count. */
  after?: Pages;
}

const NO_MORE: More = { tasks: [], skip: 0 };

/** Tasks that are equal in the list's order may change places between two questions. Then one task is on two pages. */
const withoutRepeats = (tasks: ISummaryTask[]) => [
  ...new Map(tasks.map((task) => [task._id, task])).values(),
];

/** The questions to the service for a section's list: one page, all pages that were read, and the number of tasks. */
function useQuestions() {
  const { currentTask, filter, taskOrderBy } = useResume();
  const stores = usePageStores();
  const { activeType, activeEcommerce, activeSection } = currentTask;

  const askPage = useCallback(
    (readFrom: ReadFrom, activeSkip: number) => {
      const selection = { activeType, activeEcommerce, activeSection, activeSkip };
      const pipeline = tasksFetchPaginate(stores, selection, filter, taskOrderBy);
      return findRows<ISummaryTask>(readFrom, stores, pipeline);
    },
    [stores, activeType, activeEcommerce, activeSection, filter, taskOrderBy],
  );
  /** The beginning of the last page that the user has read. The list must not get shorter when it is renewed. */
  const reached = useRef(0);
  const askFirst = useCallback(
    async (readFrom: ReadFrom, { isBackground }: FetchContext): Promise<Pages> => {
      const last = isBackground ? reached.current : 0;
      const tasks: ISummaryTask[] = [];
      for (let skip = 0; ; skip += DEFAULT_TASK_LIMIT_QTY) {
        const page = await askPage(readFrom, skip);
        tasks.push(...page);
        if (page.length === 0 || skip >= last) return { tasks, skip };
      }
    },
    [askPage],
  );
  const askCount = useCallback(
    async (readFrom: ReadFrom) => {
      const selection = { activeType, activeEcommerce, activeSection };
      const pipeline = tasksCounter(stores, selection, filter);
      const [row] = await findRows<{ count: number }>(readFrom, stores, pipeline);
      return parseNumber(row?.count) ?? 0;
    },
    [stores, activeType, activeEcommerce, activeSection, filter],
  );
  return { askPage, askFirst, askCount, reached };
}

/** The tasks of a section, page by page, and how many there are in all. */
export function useTaskPages() {
  const { askPage, askFirst, askCount, reached } = useQuestions();
  const counter = useFetch(askCount);
  const start = useFetch(askFirst);
  const [failures, setFailures] = useState(0);
  useErrorNotice(counter.hasFailed, 'Erro ao pesquisar a quantidade de tarefas');
  useErrorNotice(start.hasFailed, 'Erro ao pesquisar tarefas');
  useErrorNotice(failures, 'Erro ao pesquisar tarefas');

  const count = counter.data;
  // The list is shown once its first page and its count are both there.
  const first = count === undefined ? undefined : start.data;
  const [pages, setPages] = useState(NO_MORE);
  /** The pages that the user has scrolled on to. They no longer count if the pages before them have been renewed. */
  const further = first && pages.after === first ? pages : NO_MORE;
  const [isLoading, setLoading] = useState(false);
  const tasks = useMemo(
    () => first && withoutRepeats([...first.tasks, ...further.tasks]),
    [first, further.tasks],
  );
  const skip = Math.max(first?.skip ?? 0, further.skip);
  useEffect(() => {
    reached.current = skip;
  }, [reached, skip]);

  const loadMore = async () => {
    setLoading(true);
    try {
      const next = skip + DEFAULT_TASK_LIMIT_QTY;
      const page = await fetchOnce(
        { because: 'A renewal of the list loads all its pages anew' },
        (readFrom) => askPage(readFrom, next),
      );
      setPages({ after: first, tasks: [...further.tasks, ...page], skip: next });
      return true;
    } catch (error) {
      console.error((error as Error).message);
      setFailures((before) => before + 1);
      return false;
    } finally {
      setLoading(false);
    }
  };
  const load = () => {
    counter.refetch();
    start.refetch();
  };
  return {
    count: first && count,
    tasks,
    hasMore: (count ?? 0) > skip + DEFAULT_TASK_LIMIT_QTY,
    isLoading,
    loadMore,
    hasFailed: counter.hasFailed || start.hasFailed,
    load,
  };
}
