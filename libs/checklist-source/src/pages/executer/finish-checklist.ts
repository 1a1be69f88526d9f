import { FirebaseClient, UserClient } from '@mobile/ondra-br-common-components';
import DailyClient from '../../clients/daily-client';
import { dbSumary } from '../../clients/databases';
import type { Daily } from '../../daily';
import { fetchDaily } from '../../sync/fetch-daily';

/**
 * Hands the checklist on: to the managers' revision, or straight to the records. A colleague may have done so before,
 * and the managers ended their revision: that stays as it is.
 */
export async function finishChecklist({
  _id,
  type,
}: Daily): Promise<'finished' | 'finished before' | 'failed'> {
  try {
    const { state } = await fetchDaily(_id);
    if (state !== 'STARTING') return 'finished before';
  } catch (error) {
    console.error((error as Error).message);
    return 'failed';
  }
  const state = type === 'CUSTOM' ? 'FINISHED' : 'REVISION';
  return (await DailyClient.update(_id, { state })) ? 'finished' : 'failed';
}

/** Tells the store's managers; nobody waits for it. */
export async function sendFinishNotification({ store }: Daily, title: string): Promise<void> {
  try {
    await FirebaseClient.sendNotification({
      managerStoreId: store,
      title,
      message: `Olá, o processo de ${title.toLowerCase()} está pronto. Confira o resumo aqui`,
      sendByAd: UserClient.getUserAd() ?? undefined,
    });
  } catch (error) {
    console.error((error as Error).message);
  }
}

/** It is no longer offered, also before the lists are loaded again. */
export const forgetSummary = ({ _id }: Daily): void => dbSumary.remove(_id);
