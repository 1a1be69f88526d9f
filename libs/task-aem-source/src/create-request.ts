import { notify, withOverlay } from '@mobile/feature-kit';
import {
  GoogleAnalytics,
  InjectorClient,
  MinimumStockClient,
  sleep,
} from '@mobile/ondra-br-common-components';
import type { Figures } from './figures/figures-of';
import type { NewRequest } from './figures/new-request';

/** Why the minimum is to change. */
export interface Observation {
  reason?: string;
  justification?: string;
}

/** Without the zeros that the ERP puts before it; a product without a code has none here either. */
const codeOf = (text: string) => /^\s*0*(\d+)/.exec(text)?.[1] ?? '';

/** The central team finds what was asked for a moment after it was. */
const PAUSE = 3000;

async function writeBoth(
  request: NewRequest,
  { minimum_stock_proposed, dde_actual }: Figures,
  observation: Observation,
  withObservation: boolean,
): Promise<number | 'ERP'> {
  const { reason, justification } = observation;
  const erp = await MinimumStockClient.setNewMinimum({
    actualMinimum: request.minimum_stock_current ?? '0',
    newMinimum: request.minimum_stock_proposed ?? '',
    sku: request.sku,
    ean: request.ean,
    store: request.store,
    observation: (withObservation ? reason : justification) || undefined,
  });
  if (erp.status >= 400) return 'ERP';
  const { status } = await InjectorClient.create(
    {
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
    'aem',
    {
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
      minimum_stock_proposed,
      packing_qtdy: request.packing_qtdy,
      purchase_unit: request.purchase_unit,
      dde_actual,
      ...(withObservation && { reason, justification }),
    },
  );
  await sleep(PAUSE);
  return status;
}

/**
 * Writes the new minimum to the ERP, and then asks the central team to confirm it. Tells the user how it went, and gives
 * whether the request stands.
 */
export async function createRequest(...request: Parameters<typeof writeBoth>): Promise<boolean> {
  const status = await withOverlay('Criando...', () => writeBoth(...request));
  if (status === 'ERP') {
    notify('error', 'Não foi possível criar a solicitação no ERP. Tente novamente.');
  } else if (status === 409) {
    notify('warning', 'Já há uma solicitação criado para este produto.');
  } else if (status >= 400) {
    notify('error', 'Não foi possível criar a solicitação. Tente novamente.');
  } else {
    notify('success', 'A solicitação foi enviada com sucesso para a equipe KYLTO');
    void GoogleAnalytics.setLogEvent('TAREFA_AEM', 'CLICK', request[0].store);
    return true;
  }
  return false;
}
