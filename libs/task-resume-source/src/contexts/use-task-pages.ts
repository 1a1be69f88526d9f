import { useAnswer } from '@mobile/feature-kit';
import { useCallback, useMemo, useState } from 'react';
import type { ISummaryTask } from '../kinds/summary-task';
import { DEFAULT_TASK_LIMIT_QTY, tasksCounter, tasksFetchPaginate } from '../pipelines/pipelines';
import { findRows } from './find-rows';
import { usePageStores, useResume } from './resume';

interface Pages {
  /** Of which first page these are the rest. */
  first?: ISummaryTask[];
  more: ISummaryTask[];
  skip: number;
  isEnded: boolean;
}

const NO_MORE: Pages = { more: [], skip: 0, isEnded: false };

/** Equal tasks may change places between two pages. */
const withoutRepeats = (tasks: ISummaryTask[]) => [
  ...new Map(tasks.map((task) => [task._id, task])).values(),
];

/** The tasks of a section, page by page, and how many there are in all. */
export function useTaskPages() {
  const { currentTask, filter, taskOrderBy } = useResume();
  const stores = usePageStores();
  const { activeType, activeEcommerce, activeSection } = currentTask;

  const askPage = useCallback(
    async (activeSkip: number) => {
      const selection = { activeType, activeEcommerce, activeSection, activeSkip };
      const pipeline = tasksFetchPaginate(stores, selection, filter, taskOrderBy);
      return findRows<ISummaryTask>(stores, pipeline, 'Erro ao pesquisar tarefas');
    },
    [stores, activeType, activeEcommerce, activeSection, filter, taskOrderBy],
  );
  const askCount = useCallback(async () => {
    const selection = { activeType, activeEcommerce, activeSection };
    const [row] = await findRows<{ count: number }>(
      stores,
      tasksCounter(stores, selection, filter),
      'Erro ao pesquisar a quantidade de tarefas',
    );
    return row?.count ?? 0;
  }, [stores, activeType, activeEcommerce, activeSection, filter]);
  const ask = useCallback(async () => {
    const [count, first] = await Promise.all([askCount(), askPage(0)]);
    return { count, first };
  }, [askCount, askPage]);
  const { answer, hasFailed, load } = useAnswer(ask);

  const [pages, setPages] = useState(NO_MORE);
  const own = pages.first === answer?.first ? pages : NO_MORE;
  const isShort = (page: ISummaryTask[]) => page.length < DEFAULT_TASK_LIMIT_QTY;
  const [isLoading, setLoading] = useState(false);
  const tasks = useMemo(
    () => answer && withoutRepeats([...answer.first, ...own.more]),
    [answer, own.more],
  );

  const loadMore = async () => {
    const first = answer?.first;
    const skip = own.skip + DEFAULT_TASK_LIMIT_QTY;
    setLoading(true);
    try {
      const page = await askPage(skip);
      setPages({ first, more: [...own.more, ...page], skip, isEnded: isShort(page) });
      return true;
    } catch {
      return false;
    } finally {
      setLoading(false);
    }
  };
  return {
    count: answer?.count,
    tasks,
    hasMore: Boolean(
      answer && answer.count > (tasks?.length ?? 0) && !isShort(answer.first) && !own.isEnded,
    ),
    isLoading,
    loadMore,
    hasFailed,
    load,
  };
}
