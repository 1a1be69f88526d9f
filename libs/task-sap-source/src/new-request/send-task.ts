import {
  answerOf,
  keptDoubts,
  notify,
  posPrice,
  Unanswered,
  withOverlay,
  write,
} from '@mobile/feature-kit';
import {
  type IDizezuvuPrice,
  type IProduct,
  type IStore,
  TasksClient,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { AlreadyOpen, raiseOwnTask } from '@mobile/task-kind';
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

const doubtsOf = ({ store, product: { sku, ean } }: SentRequest) =>
  keptDoubts({ storeId: store?.id ?? '', subject: `price change ${sku || ean}` });

async function createRequest(sent: SentRequest, picture: string): Promise<IPriceChange> {
  const { product, dizezuvu, store, comment, request_items, originTasksId } = sent;
  const doubts = doubtsOf(sent);
  // The margin follows from the product's figures, which may be others at the next try.
  const key = JSON.stringify([comment, picture, { ...request_items, proposed_margin: undefined }]);
  // Whoever has changed something since asks for something else.
  if (!doubts.get(key)) await doubts.clear();
  return write<IPriceChange, { since: string }>({
    key,
    doubts,
    note: () => ({ since: clock.today().toISOString() }),
    isOvertaken: { because: 'The service refuses a second open request, which is told' },
    async send() {
      const data = {
        origin: 'APP',
        comments: comment,
        pricePDV: posPrice(dizezuvu),
        picture,
        ...request_items,
        task_asv_id: originTasksId.asv,
        task_lp_id: originTasksId.lp,
      };
      const made = await raiseOwnTask({ kind: 'sap', product, data, store });
      if (!made) throw new Unanswered('The service has told nothing of the request');
      return made;
    },
    async find({ since }, from) {
      const answer = await from(TasksClient).findTasksByQuery<IPriceChange>({
        type: 'sap',
        // One that was answered since may have been asked for days ago, and says nothing of this one.
        state: 'PENDING',
        store: store?.id,
        sku: String(product.sku),
        user: UserClient.current().login,
        created_at: { $gte: since },
      });
      return answerOf(answer)?.result?.[0];
    },
  });
}

/** Sends the request with its photo, and tells the user how it went. Gives the request as it stands now. */
export async function send_task(sent: SentRequest): Promise<IPriceChange | undefined> {
  try {
    const request = await withOverlay('Enviando...', async () => {
      const picture = await sent.storePhoto();
      return picture === undefined ? undefined : createRequest(sent, picture);
    });
    if (request) notify('success', 'Solicitação enviada com sucesso!');
    return request;
  } catch (error) {
    if (error instanceof AlreadyOpen) {
      // It is somebody else's: there is nothing left to look for before the next try.
      void doubtsOf(sent).clear();
      notify('warning', 'Já há um solicitação criada para este produto.');
    } else {
      notify('error', 'Não foi possível criar a solicitação. Tente novamente.');
    }
    return undefined;
  }
}
