import { type ReadFrom, useFetch } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import type { IMeterTask } from '../meter-task';

async function fetchLastReading(
  readFrom: ReadFrom,
  store: string,
): Promise<IMeterTask | undefined> {
  const since = dayjs(clock.now()).subtract(1, 'month').toISOString();
  const query = { store, state: 'COMPLETED', type: 'muh', created_at: { $gte: since } };
  const { status, data } = await readFrom(TasksClient).findTasksByQuery<IMeterTask>(query);
  // The service lists the newest first.
  return status < 400 ? data?.result?.[0] : undefined;
}

/** How long, at most, the user's reading waits for the one before. */
const TIMEOUT_SECONDS = 5;

/** The store's newest reading of the past month. */
export const useLastReading = (store = '') =>
  useFetch({
    queryKey: ['last reading', store],
    queryFn: ({ readFrom }) => fetchLastReading(readFrom, store),
    enabled: Boolean(store),
    timeoutSeconds: TIMEOUT_SECONDS,
  });
