import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import type { IMeterTask } from '../meter-task';

/** The store's newest reading of the past month. */
export function useLastReading(store?: string): IMeterTask | undefined {
  const [last, setLast] = useState<IMeterTask>();
  useEffect(() => {
    if (!store) return;
    let isWanted = true;
    const since = dayjs(clock.now()).subtract(1, 'month').toISOString();
    const query = { store, state: 'COMPLETED', type: 'muh', created_at: { $gte: since } };
    TasksClient.findTasksByQuery<IMeterTask>(query).then(({ status, data }) => {
      if (isWanted && status < 400) setLast(data?.result?.[0]);
    });
    return () => {
      isWanted = false;
    };
  }, [store]);
  return last;
}
