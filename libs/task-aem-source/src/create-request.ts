import { notify, withOverlay, writeOnce } from '@mobile/feature-kit';
import {
  GoogleAnalytics,
  type IStore,
  MinimumStockClient,
  sleep,
} from '@mobile/ondra-br-common-components';
import { type RaiseOutcome, raiseTask } from '@mobile/task-kind';
import type { Figures } from './figures/calculate-figures';
import type { NewRequest } from './figures/new-request';
import type { IMinimumStockRequest } from './minimum-stock-request';
import { stripLeadingZeros } from './strip-leading-zeros';

/** Why the minimum should change: one of `MOTIVES` and, where that is "Outro", the user's own words. */
export interface Observation {
  reason?: string;
  justification?: string;
}

interface RequestToSend {
  request: NewRequest;
  figures: Figures;
  store?: IStore;
  observation: Observation;
  /** Whether the user has confirmed the dialog for the observation. A request can be sent without it. */
  isObservationConfirmed: boolean;
}

interface CreatedRequest {
  /** Absent when the service took the request but didn't send it back. The list then has to be loaded again. */
  request?: IMinimumStockRequest;
}

/**
 * A new request takes a moment to be in the service's lists, one of which the user sees next. Of a request that the
 * service didn't take, the user hears after the same time.
 */
const LISTING_LAG_MS = 3000;

/** Writes the new minimum to the ERP. Gives whether that worked. */
async function writeToErp(toSend: RequestToSend): Promise<boolean> {
  const { request, observation, isObservationConfirmed } = toSend;
  const { reason, justification } = observation;
  const { status } = await writeOnce(
    { because: 'The store decides on its minimum, and the latest decision counts' },
    (writeTo) =>
      writeTo(MinimumStockClient).setNewMinimum({
        actualMinimum: request.minimum_stock_current ?? '0',
        // As typed. Only the central team's request has it rounded up to whole purchase packs.
        newMinimum: request.minimum_stock_proposed ?? '',
        sku: request.sku,
        ean: request.ean,
        store: request.store,
        // The ERP takes one text: the reason or, if its dialog wasn't confirmed, the words typed there so far.
        observation: (isObservationConfirmed ? reason : justification) || undefined,
      }),
  );
  return status < 400;
}

/** Asks the central team to confirm the new minimum. */
async function raiseRequest(
  toSend: RequestToSend,
): Promise<CreatedRequest & { raised: RaiseOutcome }> {
  const { request, figures, store, observation, isObservationConfirmed } = toSend;
  const { reason, justification } = observation;
  const { raised, data } = await raiseTask({
    kind: 'aem',
    product: {
      sku: stripLeadingZeros(request.sku),
      ean: stripLeadingZeros(request.ean),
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
      // In whole purchase packs, as the form has told the user.
      minimum_stock_proposed: figures.minimum_stock_proposed,
      packing_qtdy: request.packing_qtdy,
      purchase_unit: request.purchase_unit,
      dde_actual: figures.dde_actual,
      ...(isObservationConfirmed && { reason, justification }),
    },
    store,
  });
  await sleep(LISTING_LAG_MS);
  return { raised, request: data?._id ? data : undefined };
}

/**
 * Makes a request for another minimum stock: the ERP gets the new minimum, then the central team is asked to confirm
 * it. Tells the user how it went, and gives `undefined` when a step failed. The next try does both steps again.
 */
export async function createRequest(toSend: RequestToSend): Promise<CreatedRequest | undefined> {
  const created = await withOverlay(
    'Criando...',
    async () => (await writeToErp(toSend)) && raiseRequest(toSend),
  );
  if (!created) {
    notify('error', 'Não foi possível criar a solicitação no ERP. Tente novamente.');
  } else if (created.raised === 'created') {
    notify('success', 'A solicitação foi enviada com sucesso para a equipe KYLTO');
    void GoogleAnalytics.setLogEvent('TAREFA_AEM', 'CLICK', toSend.request.store);
    return created;
  } else if (created.raised === 'open') {
    notify('warning', 'Já há uma solicitação criado para este produto.');
  } else {
    notify('error', 'Não foi possível criar a solicitação. Tente novamente.');
  }
  return undefined;
}
