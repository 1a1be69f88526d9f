import { notify, posPrice, withOverlay } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct, IStore } from '@mobile/ondra-br-common-components';
import { raiseTask } from '@mobile/task-kind';
import type { IPriceChange } from '../price-change';
import type { requestItems } from './request-items';

/** The alert or the clearance that led to the form. */
export interface OriginTasks {
  asv?: string;
  lp?: string;
}

interface SentRequest {
  product: IProduct;
  dizezuvu?: IDizezuvuPrice;
  store?: IStore;
  comment: string;
  request_items: ReturnType<typeof requestItems>;
  originTasksId: OriginTasks;
  /** Stores the photo and gives its name: nothing when that failed and the user knows. */
  storePhoto(): Promise<string | undefined>;
}

/** Sends the request with its photo, and tells the user how it went. Gives the request as it stands now. */
export async function send_task(sent: SentRequest): Promise<IPriceChange | undefined> {
  const { product, dizezuvu, store, comment, request_items, originTasksId } = sent;
  const outcome = await withOverlay('Enviando...', async () => {
    const picture = await sent.storePhoto();
    if (picture === undefined) return undefined;
    const data = {
      origin: 'APP',
      comments: comment,
      pricePDV: posPrice(dizezuvu),
      picture,
      ...request_items,
      task_asv_id: originTasksId.asv,
      task_lp_id: originTasksId.lp,
    };
    return raiseTask({ kind: 'sap', product, data, store });
  });
  if (!outcome) return undefined;
  if (outcome.raised === 'created' && outcome.data) {
    notify('success', 'Solicitação enviada com sucesso!');
    return outcome.data;
  }
  if (outcome.raised === 'open') {
    notify('warning', 'Já há um solicitação criada para este produto.');
  } else {
    notify('error', 'Não foi possível criar a solicitação. Tente novamente.');
  }
  return undefined;
}
