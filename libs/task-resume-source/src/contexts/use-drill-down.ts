import { notify, useAnswer } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import type { IHttpResult } from '@mobile/platform';
import type { ITaskSection } from '@mobile/task-kind';
import { useCallback } from 'react';
import { taskEcommerces, taskSections } from '../pipelines/pipelines';
import { useResume } from './resume';

/** The rows of an answer. Without them the user is told, and the caller hears of it. */
export function rowsOf<Row>(
  { status, message, data }: IHttpResult<Row[]>,
  complaint: string,
): Row[] {
  if (status < 400 && Array.isArray(data)) return data.filter(Boolean);
  notify('error', complaint);
  throw new Error(message);
}

interface ICount {
  counter?: number;
  section?: string;
  ecommerce?: string;
}

const asSections = (rows: ICount[]): ITaskSection[] =>
  rows.map(({ counter = 0, section, ecommerce }) => ({
    count: counter,
    description: section ?? ecommerce ?? '',
  }));

const NO_STORES: string[] = [];

/** The sections in which a kind has something to do. */
export function useSections() {
  const { activesOrg, currentTask, filter } = useResume();
  const { stores = NO_STORES } = activesOrg ?? {};
  const { activeType, activeEcommerce } = currentTask;
  const ask = useCallback(
    async () =>
      asSections(
        rowsOf(
          await TasksClient.findTasksByAggregation<ICount>(
            taskSections(stores, { activeType, activeEcommerce }, filter),
          ),
          'Erro ao pesquisar seções',
        ),
      ),
    [stores, activeType, activeEcommerce, filter],
  );
  return useAnswer(ask);
}

/** The online channels in which something is missing. */
export function useEcommerces() {
  const { stores = NO_STORES } = useResume().activesOrg ?? {};
  const ask = useCallback(
    async () =>
      asSections(
        rowsOf(
          await TasksClient.findTasksByAggregation<ICount>(taskEcommerces(stores)),
          'Erro ao pesquisar ecommerces disponíveis',
        ),
      ),
    [stores],
  );
  return useAnswer(ask);
}
