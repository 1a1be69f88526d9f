import { latest, withOverlay } from '@mobile/feature-kit';
import { useCallback, useEffect, useState } from 'react';
import DailyClient from '../../clients/daily-client';
import type { Daily } from '../../daily';
import { showSnack } from '../../utils/show-snack';

/** The store's opening and closing of the day, as far as there are any. */
export type StoreDay = Partial<Record<'OPEN' | 'CLOSE', Daily>>;

/** What reviewers see of one store and day, loaded anew at each visit. */
export function useStoreDay(store: string, date: string) {
  const [day, setDay] = useState<StoreDay>();
  const [hasFailed, setHasFailed] = useState(false);
  const [fetchDay] = useState(() =>
    latest(async (isNewest, filters: { store: string; date: string }) => {
      setHasFailed(false);
      try {
        const all = await withOverlay('Por favor aguarde...', () => DailyClient.find({ filters }));
        const first = (type: string) => all.find((daily) => daily.type === type);
        if (isNewest()) setDay({ OPEN: first('OPEN'), CLOSE: first('CLOSE') });
      } catch (error) {
        console.error((error as Error).message);
        if (!isNewest()) return;
        setHasFailed(true);
        showSnack('error', 'Falha ao carregar checklist, tente novamente mais tarde');
      }
    }),
  );
  const load = useCallback(() => void fetchDay({ store, date }), [fetchDay, store, date]);
  useEffect(() => {
    load();
    return fetchDay.drop;
  }, [load, fetchDay]);
  return { day, hasFailed, load };
}
