import { type Asking, askOnce, type From, useAnswer, useComplaint } from '@mobile/feature-kit';
import { readNumber } from '@mobile/platform';
import { readableTasks } from '@mobile/task-kind';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ISummaryTask } from '../kinds/summary-task';
import { DEFAULT_TASK_LIMIT_QTY, tasksCounter, tasksFetchPaginate } from '../pipelines/pipelines';
import { findRows } from './find-rows';
import { usePageStores, useResume } from './resume';

/** Pages that were loaded together: the first one, or at a renewal all that the user had read by then. */
interface Pages {
  tasks: ISummaryTask[];
  /** Where the last of them begins. */
  skip: number;
  /** No other follows. */
  isLast: boolean;
}

/** The pages that the user has scrolled on to, after the ones that were loaded together. */
interface More extends Pages {
  /** The ones that were loaded together. Once those are renewed, the pages after them no longer count. */
  after?: Pages;
}

const NO_MORE: More = { tasks: [], skip: 0, isLast: false };

/** Equal tasks may change places between two pages. */
const withoutRepeats = (tasks: ISummaryTask[]) => [
  ...new Map(tasks.map((task) => [task._id, task])).values(),
];

/** Whether another page follows is told by the number of rows, since some of them may be no tasks. */
const readPage = (rows: unknown[], skip: number): Pages => ({
  tasks: readableTasks<ISummaryTask>(rows) ?? [],
  skip,
  isLast: rows.length < DEFAULT_TASK_LIMIT_QTY,
});

/** The questions to the service of which the list of a section is made. */
function useQuestions() {
  const { currentTask, filter, taskOrderBy } = useResume();
  const stores = usePageStores();
  const { activeType, activeEcommerce, activeSection } = currentTask;

  const askPage = useCallback(
    async (from: From, activeSkip: number) => {
      const selection = { activeType, activeEcommerce, activeSection, activeSkip };
      const pipeline = tasksFetchPaginate(stores, selection, filter, taskOrderBy);
      return readPage(await findRows<unknown>(from, stores, pipeline), activeSkip);
    },
    [stores, activeType, activeEcommerce, activeSection, filter, taskOrderBy],
  );
  /** The beginning of the last page that the user has read. The list must not get shorter when it is renewed. */
  const reached = useRef(0);
  const askFirst = useCallback(
    async (from: From, { isRenewal }: Asking): Promise<Pages> => {
      const last = isRenewal ? reached.current : 0;
      const tasks: ISummaryTask[] = [];
      for (let skip = 0; ; skip += DEFAULT_TASK_LIMIT_QTY) {
        const page = await askPage(from, skip);
        tasks.push(...page.tasks);
        if (page.isLast || skip >= last) return { ...page, tasks };
      }
    },
    [askPage],
  );
  const askCount = useCallback(
    async (from: From) => {
      const selection = { activeType, activeEcommerce, activeSection };
      const pipeline = tasksCounter(stores, selection, filter);
      const [row] = await findRows<{ count: number }>(from, stores, pipeline);
      return readNumber(row?.count) ?? 0;
    },
    [stores, activeType, activeEcommerce, activeSection, filter],
  );
  return { askPage, askFirst, askCount, reached };
}

/** The tasks of a section, page by page, and how many there are in all. */
export function useTaskPages() {
  const { askPage, askFirst, askCount, reached } = useQuestions();
  const counter = useAnswer(askCount);
  const start = useAnswer(askFirst);
  const [failures, setFailures] = useState(0);
  useComplaint(counter.hasFailed, 'Erro ao pesquisar a quantidade de tarefas');
  useComplaint(start.hasFailed, 'Erro ao pesquisar tarefas');
  useComplaint(failures, 'Erro ao pesquisar tarefas');

  const count = counter.answer;
  // The list is shown once both are there, its first page and its count.
  const first = count === undefined ? undefined : start.answer;
  const [pages, setPages] = useState(NO_MORE);
  /** The pages after the first ones. There are none yet if the first ones have been renewed since. */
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
      const page = await askOnce(
        { because: 'A renewal of the list loads all its pages anew' },
        (from) => askPage(from, skip + DEFAULT_TASK_LIMIT_QTY),
      );
      setPages({ ...page, after: first, tasks: [...further.tasks, ...page.tasks] });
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
    counter.load();
    start.load();
  };
  const isEnded = !first || first.isLast || further.isLast;
  return {
    count: first && count,
    tasks,
    hasMore: !isEnded && (count ?? 0) > (tasks?.length ?? 0),
    isLoading,
    loadMore,
    hasFailed: counter.hasFailed || start.hasFailed,
    load,
  };
}
