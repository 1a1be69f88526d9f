import { type FetchContext, type ReadFrom, useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useCallback, useContext } from 'react';
import { askCentre, TIMEOUT_SECONDS } from '../indicator/ask-centre';
import { figure } from '../indicator/figures';
import type { ITotalizer } from './indicators';

const NONE: never[] = [];

function useTotals() {
  const storeId = useProfile().store?.Loja.id;
  const ask = useCallback(
    (_: ReadFrom, { signal }: FetchContext) =>
      askCentre<ITotalizer>('totalizer', { storeId }, signal),
    [storeId],
  );
  const { data: rows = NONE, dataUpdatedAt, ...asking } = useFetch(ask, TIMEOUT_SECONDS);
  const counted = new Date(rows[0]?.createdAt ?? '');
  return {
    ...asking,
    storeId,
    totalizer: rows.map((row) => ({
      ...row,
      total: figure(row.total),
      completed: figure(row.completed),
    })),
    lastUpdated: Number.isNaN(counted.getTime()) ? dataUpdatedAt : counted,
  };
}

const DCContext = createContext({} as ReturnType<typeof useTotals>);

/** Holds the figures of the module's first page, one for each indicator. */
export const DCProvider = ({ children }: { children: ReactNode }) => (
  <DCContext value={useTotals()}>{children}</DCContext>
);

/** The figures of the first page. */
export const useDC = () => useContext(DCContext);
