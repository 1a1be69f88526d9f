import { askOnce, useRenewal } from '@mobile/feature-kit';
import { useQuery } from '@tanstack/react-query';
import DailyClient from '../../clients/daily-client';
import { ALWAYS, DAY_QUERY } from '../../contexts/query-settings';
import type { Daily } from '../../daily';
import { showSnack } from '../../show-snack';

/** The store's opening and closing checklists, as far as there are any. */
type Checklists = Partial<Record<'OPEN' | 'CLOSE', Daily>>;

/** A store's checklists of one day, for reviewers. They are loaded at each visit. */
export function useStoreDay(store: string, date: string) {
  const { data, isError, isFetching, refetch } = useQuery({
    ...ALWAYS,
    queryKey: [DAY_QUERY, store, date],
    gcTime: 0,
    async queryFn(): Promise<Checklists> {
      try {
        const all = await askOnce({ because: 'The query is renewed below' }, (from) =>
          from(DailyClient).find({ filters: { store, date } }),
        );
        const first = (type: string) => all.find((daily) => daily.type === type);
        return { OPEN: first('OPEN'), CLOSE: first('CLOSE') };
      } catch (error) {
        console.error((error as Error).message);
        showSnack('error', 'Falha ao carregar checklist, tente novamente mais tarde');
        throw error;
      }
    },
  });
  useRenewal(refetch);
  return {
    day: data,
    hasFailed: isError && !isFetching,
    load: () => void refetch(),
  };
}
