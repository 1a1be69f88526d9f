import { notify, posPrice, withOverlay } from '@mobile/feature-kit';
import {
  type IDizezuvuPrice,
  InjectorClient,
  type IProduct,
  sleep,
} from '@mobile/ondra-br-common-components';
import type { requestItems } from './request-items';

interface SentRequest {
  product: IProduct;
  dizezuvu?: IDizezuvuPrice;
  comment: string;
  request_items: ReturnType<typeof requestItems>;
  /** The alert or the clearance that led here. */
  originTasksId: { asv?: string; lp?: string };
  /** Stores the photo and gives its name: nothing when that failed and the user knows. */
  storePhoto(): Promise<string | undefined>;
  onCreated(): void;
}

/** The lists find the new request a moment after it was made. */
const PAUSE = 1000;

/** Sends the request with its photo, and tells the user how it went. Gives whether the request stands. */
export function send_task(sent: SentRequest): Promise<boolean> {
  const { product, dizezuvu, comment, request_items, originTasksId } = sent;
  return withOverlay('Enviando...', async () => {
    const picture = await sent.storePhoto();
    if (picture === undefined) return false;
    const { status, data } = await InjectorClient.create(product, 'sap', {
      origin: 'APP',
      comments: comment,
      pricePDV: posPrice(dizezuvu),
      picture,
      ...request_items,
      task_asv_id: originTasksId.asv,
      task_lp_id: originTasksId.lp,
    });
    if (status < 400 && data) {
      sent.onCreated();
      await sleep(PAUSE);
      notify('success', 'Solicitação enviada com sucesso!');
      return true;
    }
    if (status === 409) {
      notify('warning', 'Já há um solicitação criada para este produto.');
    } else {
      notify('error', 'Não foi possível criar a solicitação. Tente novamente.');
    }
    return false;
  });
}
