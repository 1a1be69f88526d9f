import { useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useContext } from 'react';
import { fetchIndicatorRows, OFFER_RETRY_AFTER_SECONDS } from '../indicator/fetch-indicator-rows';
import { parseFigure } from '../indicator/figures';
import type { ITotalizer } from './indicators';

const NONE: never[] = [];

function useTotals() {
  const storeId = useProfile().store?.Loja.id;
  const { data, dataUpdatedAt, ...query } = useFetch({
    queryKey: ['totals', storeId],
    queryFn: ({ signal }) => fetchIndicatorRows<ITotalizer>('totalizer', { storeId }, signal),
    timeoutSeconds: OFFER_RETRY_AFTER_SECONDS,
  });
  const rows = data ?? NONE;
  const countedAt = new Date(rows[0]?.createdAt ?? '');
  return {
    ...query,
    storeId,
    totalizer: rows.map((row) => ({
      ...row,
      total: parseFigure(row.total),
      completed: parseFigure(row.completed),
    })),
    lastUpdated: Number.isNaN(countedAt.getTime()) ? dataUpdatedAt : countedAt,
  };
}

const DCContext = createContext({} as ReturnType<typeof useTotals>);

/** The figures of the module's first page, one for each indicator. */
export const DCProvider = ({ children }: { children: ReactNode }) => (
  <DCContext value={useTotals()}>{children}</DCContext>
);

export const useDC = () => useContext(DCContext);
