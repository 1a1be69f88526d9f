import { useAnswer } from '@mobile/feature-kit';
import { readNumber } from '@mobile/platform';
import { readableTasks } from '@mobile/task-kind';
import { useCallback, useMemo, useState } from 'react';
import type { ISummaryTask } from '../kinds/summary-task';
import { DEFAULT_TASK_LIMIT_QTY, tasksCounter, tasksFetchPaginate } from '../pipelines/pipelines';
import { findRows } from './find-rows';
import { usePageStores, useResume } from './resume';
import { useComplaint } from './use-complaint';

interface Pages {
  /** The question whose first page these follow, also once that was asked for anew. */
  ask?: unknown;
  more: ISummaryTask[];
  skip: number;
  isEnded: boolean;
}

const NO_MORE: Pages = { more: [], skip: 0, isEnded: false };

/** Equal tasks may change places between two pages. */
const withoutRepeats = (tasks: ISummaryTask[]) => [
  ...new Map(tasks.map((task) => [task._id, task])).values(),
];

/** Some rows may be no tasks, so that only the answer tells whether another page follows. */
const readPage = (rows: unknown[]) => ({
  tasks: readableTasks<ISummaryTask>(rows) ?? [],
  isLast: rows.length < DEFAULT_TASK_LIMIT_QTY,
});

/** The questions that the list of a section is made of. */
function useQuestions() {
  const { currentTask, filter, taskOrderBy } = useResume();
  const stores = usePageStores();
  const { activeType, activeEcommerce, activeSection } = currentTask;

  const askPage = useCallback(
    async (activeSkip: number) => {
      const selection = { activeType, activeEcommerce, activeSection, activeSkip };
      const pipeline = tasksFetchPaginate(stores, selection, filter, taskOrderBy);
      return readPage(await findRows<unknown>(stores, pipeline));
    },
    [stores, activeType, activeEcommerce, activeSection, filter, taskOrderBy],
  );
  const askFirst = useCallback(() => askPage(0), [askPage]);
  const askCount = useCallback(async () => {
    const selection = { activeType, activeEcommerce, activeSection };
    const [row] = await findRows<{ count: number }>(
      stores,
      tasksCounter(stores, selection, filter),
    );
    return readNumber(row?.count) ?? 0;
  }, [stores, activeType, activeEcommerce, activeSection, filter]);
  return { askPage, askFirst, askCount };
}

/** The tasks of a section, page by page, and how many there are in all. */
export function useTaskPages() {
  const { askPage, askFirst, askCount } = useQuestions();
  const counter = useAnswer(askCount);
  const start = useAnswer(askFirst);
  const [failures, setFailures] = useState(0);
  useComplaint(counter.hasFailed, 'Erro ao pesquisar a quantidade de tarefas');
  useComplaint(start.hasFailed, 'Erro ao pesquisar tarefas');
  useComplaint(failures, 'Erro ao pesquisar tarefas');

  const count = counter.answer;
  // Neither says anything without the other.
  const first = count === undefined ? undefined : start.answer;
  const [pages, setPages] = useState(NO_MORE);
  const own = pages.ask === askFirst ? pages : NO_MORE;
  const [isLoading, setLoading] = useState(false);
  const tasks = useMemo(
    () => first && withoutRepeats([...first.tasks, ...own.more]),
    [first, own.more],
  );

  const loadMore = async () => {
    const skip = own.skip + DEFAULT_TASK_LIMIT_QTY;
    setLoading(true);
    try {
      const page = await askPage(skip);
      const more = [...own.more, ...page.tasks];
      setPages({ ask: askFirst, more, skip, isEnded: page.isLast });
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
  const isEnded = !first || first.isLast || own.isEnded;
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
