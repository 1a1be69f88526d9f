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

/** Why the minimum is to change. */
export interface Observation {
  reason?: string;
  justification?: string;
}

interface Sent {
  request: NewRequest;
  figures: Figures;
  store?: IStore;
  observation: Observation;
  withObservation: boolean;
}

interface Made {
  /** Missing where the service has taken it without a word: then the list alone can tell of it. */
  request?: IMinimumStockRequest;
}

/** The new minimum isn't in the ERP, and nothing was asked for. */
class NotWritten extends Error {}

export const isSameAmount = (a?: string, b?: string) =>
  (readNumber(a) ?? 0) === (readNumber(b) ?? 0);

const doubtsOf = ({ request }: Sent) =>
  keptDoubts({ storeId: request.store, subject: `minimum ${request.sku || request.ean}` });

async function writeToErp(sent: Sent): Promise<void> {
  const { request, store, observation, withObservation } = sent;
  const { sku, ean, minimum_stock_proposed: newMinimum = '' } = request;
  const { reason, justification } = observation;
  await write({
    key: `ERP ${newMinimum}`,
    doubts: doubtsOf(sent),
    isOvertaken: { because: 'The store decides on its minimum, and the last word holds' },
    send: async (to) =>
      answerOf(
        await to(MinimumStockClient).setNewMinimum({
          actualMinimum: request.minimum_stock_current ?? '0',
          newMinimum,
          sku,
          ean,
          store: request.store,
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

/** Those of the user for the product since then that are still open: an earlier one may have been refused. */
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

async function askForIt(sent: Sent): Promise<Made> {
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

/** Writes the new minimum to the ERP, tells when that is done, and then asks the central team to confirm it. */
async function writeBoth(sent: Sent, tellWritten: () => void): Promise<Made> {
  // Two minimums may fill the same number of packs.
  const key = `request ${sent.request.minimum_stock_proposed}`;
  const doubts = doubtsOf(sent);
  // Whatever became of another minimum, this one replaces it in the ERP.
  if (!doubts.get(key)) await doubts.clear();
  return write<Made, { since: string }>({
    key,
    doubts,
    note: () => ({ since: clock.today().toISOString() }),
    isOvertaken: { because: 'The service refuses a second open request, which is told' },
    async send() {
      await writeToErp(sent);
      tellWritten();
      return askForIt(sent);
    },
    async find({ since }, from) {
      const { minimum_stock_proposed: minimum } = sent.figures;
      const own = await findOwn(from, sent, since);
      const made = own.find((request) => isSameAmount(request.minimum_stock_proposed, minimum));
      return made && { request: made };
    },
  });
}

/** Tells the user how it went, and gives what was made. */
export async function createRequest(sent: Sent): Promise<Made | undefined> {
  let isWritten = false;
  const tellWritten = () => {
    isWritten = true;
  };
  try {
    const made = await withOverlay('Criando...', () => writeBoth(sent, tellWritten));
    void doubtsOf(sent).clear();
    notify('success', 'A solicitação foi enviada com sucesso para a equipe KYLTO');
    void GoogleAnalytics.setLogEvent('TAREFA_AEM', 'CLICK', sent.request.store);
    return made;
  } catch (error) {
    if (error instanceof NotWritten) {
      notify('error', 'Não foi possível criar a solicitação no ERP. Tente novamente.');
    } else if (error instanceof AlreadyOpen) {
      // It is somebody else's: there is nothing left to look for before the next try.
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
