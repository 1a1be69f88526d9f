import { answerOf, type From, keptDoubts, notify, withOverlay, write } from '@mobile/feature-kit';
import {
  GoogleAnalytics,
  type IStore,
  MaterialClient,
  MinimumStockClient,
  TasksClient,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { clock, readNumber } from '@mobile/platform';
import { AlreadyOpen, raiseOwnTask } from '@mobile/task-kind';
import { codeOf } from './code-of';
import type { Figures } from './figures/figures-of';
import type { NewRequest } from './figures/new-request';
import type { IMinimumStockRequest } from './minimum-stock-request';

/**
 * Makes a request for another minimum stock. That takes two calls: `writeToErp` writes the new minimum to the ERP, then
 * `raiseRequest` asks the central team to confirm it. Either answer can get lost. So before another try the app looks
 * for what has arrived: the minimum at the product service, the request among the open ones of the user. `write` sees
 * to that, and notes calls without an answer as "doubts".
 */

/** Why the minimum should change: one of `MOTIVES` and, where that is "Outro", the user's own words. */
export interface Observation {
  reason?: string;
  justification?: string;
}

interface Sent {
  request: NewRequest;
  figures: Figures;
  store?: IStore;
  observation: Observation;
  /** Whether the user has confirmed the dialog that asks for the observation. */
  withObservation: boolean;
}

interface Made {
  /** Absent when the service took the request but didn't send it back. The list then has to be loaded again. */
  request?: IMinimumStockRequest;
}

/** The first call has failed: the ERP has the old minimum, and the central team wasn't asked. */
class NotWritten extends Error {}

export const isSameAmount = (a?: string, b?: string) =>
  (readNumber(a) ?? 0) === (readNumber(b) ?? 0);

/** The calls for this product that got no answer. */
const doubtsOf = ({ request }: Sent) =>
  keptDoubts({ storeId: request.store, subject: `minimum ${request.sku || request.ean}` });

/** Writes the new minimum to the ERP. Raises `NotWritten` if that fails. */
async function writeToErp(sent: Sent): Promise<void> {
  const { request, store, observation, withObservation } = sent;
  const { sku, ean, minimum_stock_proposed: newMinimum = '' } = request;
  const { reason, justification } = observation;
  await write({
    key: `ERP ${newMinimum}`,
    doubts: doubtsOf(sent),
    isOvertaken: { because: 'The store decides on its minimum, and the latest decision counts' },
    send: async (to) =>
      answerOf(
        await to(MinimumStockClient).setNewMinimum({
          actualMinimum: request.minimum_stock_current ?? '0',
          newMinimum,
          sku,
          ean,
          store: request.store,
          // The ERP takes one text: the reason or, if the dialog wasn't confirmed, what the user has written in it.
          observation: (withObservation ? reason : justification) || undefined,
        }),
      ) ?? true,
    async find(_, from) {
      const { id, erp, material_consult } = store ?? {};
      const asked = { store: id, sku, ean: sku ? '' : ean, erp, material_consult };
      const answer = await from(MaterialClient).getProduct({ ...asked, minimumStock: true });
      return isSameAmount(answerOf(answer)?.actualMinimum, newMinimum) || undefined;
    },
  }).catch((error: Error) => {
    throw new NotWritten(error.message);
  });
}

/**
 * The user's open requests for the product that were made since a time. Closed ones don't count: the central team may
 * have rejected them.
 */
async function findOwn(
  from: From,
  { request }: Sent,
  since: string,
): Promise<IMinimumStockRequest[]> {
  const answer = await from(TasksClient).findTasksByQuery<IMinimumStockRequest>({
    type: 'aem',
    state: 'PENDING',
    store: request.store,
    sku: codeOf(request.sku),
    user: UserClient.current().login,
    created_at: { $gte: since },
  });
  return answerOf(answer)?.result ?? [];
}

/** Asks the central team to confirm the new minimum. */
async function raiseRequest(sent: Sent): Promise<Made> {
  const { request, figures, store, observation, withObservation } = sent;
  const { reason, justification } = observation;
  const made = await raiseOwnTask({
    kind: 'aem',
    product: {
      sku: codeOf(request.sku),
      ean: codeOf(request.ean),
      longName: request.product_name,
      basicUnit: request.unit,
      sectorValue: request.sector,
      sectionValue: request.section,
      brandName: request.brand,
      imageUrl: request.product_img,
      priceCurrent: request.current_price?.toFixed(2),
      stockInventory: request.stock?.toFixed(3),
    },
    data: {
      origin: request.origin,
      internal_status: request.internal_status,
      stock_origin: request.stock_origin,
      forecast_value: request.forecast_value,
      break_qtdy: request.break_qtdy,
      order_frequency: request.order_frequency,
      already_sale: request.already_sale,
      curve: request.curve,
      daily_sales: request.daily_sales,
      weight_variable: request.weight_variable,
      minimum_stock_current: request.minimum_stock_current,
      minimum_stock_proposed: figures.minimum_stock_proposed,
      packing_qtdy: request.packing_qtdy,
      purchase_unit: request.purchase_unit,
      dde_actual: figures.dde_actual,
      ...(withObservation && { reason, justification }),
    },
    store,
  });
  return { request: made?._id ? made : undefined };
}

/** Makes both calls. `onWritten` is called between them. */
async function writeAndRaise(sent: Sent, onWritten: () => void): Promise<Made> {
  // The key has the minimum as it was typed. Rounded up to whole packs, two different minimums can be the same.
  const key = `request ${sent.request.minimum_stock_proposed}`;
  const doubts = doubtsOf(sent);
  // A new minimum replaces an earlier one in the ERP, so it no longer matters whether the earlier one has arrived.
  if (!doubts.get(key)) await doubts.clear();
  return write<Made, { since: string }>({
    key,
    doubts,
    note: () => ({ since: clock.today().toISOString() }),
    isOvertaken: { because: 'The service refuses a second open request, and the user is told' },
    async send() {
      await writeToErp(sent);
      onWritten();
      return raiseRequest(sent);
    },
    async find({ since }, from) {
      const { minimum_stock_proposed: minimum } = sent.figures;
      const own = await findOwn(from, sent, since);
      const made = own.find((request) => isSameAmount(request.minimum_stock_proposed, minimum));
      return made && { request: made };
    },
  });
}

/** Makes a request and tells the user how it went. Gives `undefined` when it failed. */
export async function createRequest(sent: Sent): Promise<Made | undefined> {
  let isWritten = false;
  const onWritten = () => {
    isWritten = true;
  };
  try {
    const made = await withOverlay('Criando...', () => writeAndRaise(sent, onWritten));
    void doubtsOf(sent).clear();
    notify('success', 'A solicitação foi enviada com sucesso para a equipe KYLTO');
    void GoogleAnalytics.setLogEvent('TAREFA_AEM', 'CLICK', sent.request.store);
    return made;
  } catch (error) {
    if (error instanceof NotWritten) {
      notify('error', 'Não foi possível criar a solicitação no ERP. Tente novamente.');
    } else if (error instanceof AlreadyOpen) {
      // The open request is somebody else's, so the next try needn't look for one of this user.
      void doubtsOf(sent).clear();
      notify(
        'warning',
        'Já há uma solicitação criado para este produto. O novo mínimo foi gravado no ERP.',
      );
    } else {
      notify(
        'error',
        isWritten
          ? 'O novo mínimo foi gravado no ERP, mas não foi possível criar a solicitação. Tente novamente.'
          : 'Não foi possível criar a solicitação. Tente novamente.',
      );
    }
    return undefined;
  }
}
