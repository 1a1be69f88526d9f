import { FirebaseClient, UserClient } from '@mobile/ondra-br-common-components';
import DailyClient from '../../clients/daily-client';
import { dbSumary } from '../../clients/databases';
import type { Daily } from '../../daily';

/** Hands the checklist on: to the managers' revision, or straight to the records. Gives whether that worked. */
export function finishChecklist({ _id, type }: Daily): Promise<boolean> {
  return DailyClient.update(_id, { state: type === 'CUSTOM' ? 'FINISHED' : 'REVISION' });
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
