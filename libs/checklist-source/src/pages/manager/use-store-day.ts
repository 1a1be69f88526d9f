import { useFetch } from '@mobile/feature-kit';
import { useEffect } from 'react';
import DailyClient from '../../clients/daily-client';
import type { Daily } from '../../daily';
import { showSnack } from '../../show-snack';

/** As far as there are any. */
type Checklists = Partial<Record<'OPEN' | 'CLOSE', Daily>>;

/** A store's checklists of one day, for reviewers. Loaded at each visit. */
export function useStoreDay(store: string, date: string) {
  const {
    data: day,
    hasFailed,
    refetch,
  } = useFetch({
    queryKey: ['store day', store, date],
    async queryFn({ readFrom, signal }): Promise<Checklists> {
      const all = await readFrom(DailyClient, signal).find({ filters: { store, date } });
      const first = (type: string) => all.find((daily) => daily.type === type);
      return { OPEN: first('OPEN'), CLOSE: first('CLOSE') };
    },
  });
  useEffect(() => {
    if (hasFailed) showSnack('error', 'Falha ao carregar checklist, tente novamente mais tarde');
  }, [hasFailed]);
  return { day, hasFailed, refetch };
}
