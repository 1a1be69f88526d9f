import {
  notify,
  posPrice,
  storedPendingWrites,
  UnknownOutcomeError,
  unwrap,
  withOverlay,
  write,
} from '@mobile/feature-kit';
import {
  type IDizezuvuPrice,
  type IProduct,
  type IStore,
  sleep,
  TasksClient,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { raiseTask } from '@mobile/task-kind';
import type { IPriceChange } from '../price-change';
import type { requestItems } from './request-items';

/** The ids of the tasks that led to the form: an alert ("asv") or a clearance ("lp"). */
export interface OriginTasks {
  asv?: string;
  lp?: string;
}

interface NewRequest {
  product: IProduct;
  /** What the tills charge. */
  dizezuvu?: IDizezuvuPrice;
  store?: IStore;
  comment: string;
  request_items: ReturnType<typeof requestItems>;
  originTasksId: OriginTasks;
  /**
   * Uploads the photo, unless an earlier try has, and gives its name: an empty text without a photo. After a failure
   * the user is told, and the result is `undefined`.
   */
  storePhoto(): Promise<string | undefined>;
}

/**
 * The product has an open request. It may be this very one: when the line breaks, Android's web view sends a call again
 * by itself, and the app gets only the second answer.
 */
class OpenRequestError extends UnknownOutcomeError {}

/** This product's requests that got no answer. */
const pendingRequests = ({ store, product: { sku, ean } }: NewRequest) =>
  storedPendingWrites({ storeId: store?.id ?? '', subject: `price change ${sku || ean}` });

/** Creates the request once. If an earlier try got no answer, the user's open requests are first searched for it. */
async function createRequest(request: NewRequest, picture: string): Promise<IPriceChange> {
  const { product, dizezuvu, store, comment, request_items, originTasksId } = request;
  const pendingWrites = pendingRequests(request);
  // The key lacks the margin, which may be another one after a restart.
  const retryKey = JSON.stringify([
    comment,
    picture,
    { ...request_items, proposed_margin: undefined },
  ]);
  // If the user has changed something since, this is another request.
  if (!pendingWrites.get(retryKey)) await pendingWrites.clear();
  return write<IPriceChange, { since: string }>({
    retryKey,
    pendingWrites,
    // This moment in store time, like `created_at`.
    note: () => ({ since: clock.today().toISOString() }),
    hasConflict: {
      skippedBecause: 'The service refuses a second open request, and the user is told',
    },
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
      const result = await raiseTask({ kind: 'sap', product, data, store });
      if (result.raised === 'open') throw new OpenRequestError(result.message);
      if (result.raised === 'refused') throw new Error(result.message);
      // After no answer, a failure, or an answer without the request, the service may have it.
      if (result.raised !== 'created' || !result.data)
        throw new UnknownOutcomeError(result.message);
      return result.data;
    },
    async findSent({ since }, readFrom) {
      const answer = await readFrom(TasksClient).findTasksByQuery<IPriceChange>({
        type: 'sap',
        // Only open ones: a request answered meanwhile may be an older one.
        state: 'PENDING',
        store: store?.id,
        sku: String(product.sku),
        user: UserClient.current().login,
        created_at: { $gte: since },
      });
      return unwrap(answer)?.result?.[0];
    },
  });
}

/** The service lists a new request a moment after it was made. */
const LISTING_DELAY_MS = 1000;

/** Tells the user how it went. Gives whether the request was sent. */
export async function send_task(request: NewRequest): Promise<boolean> {
  try {
    const isSent = await withOverlay('Enviando...', async () => {
      const picture = await request.storePhoto();
      if (picture === undefined) return false;
      await createRequest(request, picture);
      await sleep(LISTING_DELAY_MS);
      return true;
    });
    if (isSent) notify('success', 'Solicitação enviada com sucesso!');
    return isSent;
  } catch (error) {
    if (error instanceof OpenRequestError) {
      // If nobody could tell whose request is open, the next try finds out.
      notify('warning', 'Já há um solicitação criada para este produto.');
    } else {
      notify('error', 'Não foi possível criar a solicitação. Tente novamente.');
    }
    return false;
  }
}
