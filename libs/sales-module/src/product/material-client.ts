import { notify } from '@mobile/feature-kit';
import { type HttpAnswer, HttpError, NO_ANSWER as TIMED_OUT } from '@mobile/platform';
import type { SalesEnv } from '../settings';

/** A product as its store's system has it. Numbers come as texts. */
export interface ConsultedProduct {
  sku?: string | number;
  ean?: string | number;
  longName?: string;
  imageUrl?: string;
  saleUnit?: string;
  stockInventory?: string;
  priceCurrent?: string;
  priceRegular?: string;
  pricePmz?: string;
  marginRegular?: string;
}

export interface MaterialRequest {
  envs: SalesEnv;
  /** The system that knows the product. */
  origin: string;
  store: string;
  ean?: string;
  sku?: string;
  unit?: string;
}

interface MaterialQuery {
  store: string;
  envs: SalesEnv;
  value?: { type: 'sku' | 'ean'; value: string };
  params: { unit?: string; origin?: string };
}

/** Gives the service's answer, also a refusal; `TIMED_OUT` after a timeout; nothing without reception. */
export type ConsultMaterial = (request: MaterialRequest) => Promise<HttpAnswer | undefined>;

export const LOOKUP_TIMEOUT_SECONDS = 60;

/** For a `ConsultMaterial` whose call has failed. */
export function responseFromError(error: unknown): HttpAnswer | undefined {
  if (!(error instanceof HttpError)) return undefined;
  return error.timedOut ? { status: TIMED_OUT, headers: {}, data: undefined } : error.response;
}

const TIMEOUT =
  'Houve um problema ao consultar na origem. Tempo limite atingido, tente novamente mais tarde.';
const REFUSED = 'Houve um erro ao consultar o produto. Tente novamente.';
const NOT_FOUND =
  'Não foi possível encontrar um produto com o código informado. Verifique e pesquise novamente.';

const notifyFailure = (text: string) => notify('error', text, { duration: 5, placement: 'top' });

/**
 * `fetch` gives the product, or tells the user why there is none, unless `isSilent` (a refresh in the background).
 * `getProduct` gives the whole answer and tells the user nothing.
 */
export function createMaterialClient(consult: ConsultMaterial) {
  async function getProduct({ ean = '', sku = '', ...request }: MaterialRequest) {
    const answer = await consult({ ...request, ean, sku });
    const isFound = answer?.status === 200 && answer.data;
    return { ...answer, data: isFound ? (answer.data as ConsultedProduct) : undefined };
  }

  async function fetch(
    query: MaterialQuery,
    { isSilent = false } = {},
  ): Promise<ConsultedProduct | undefined> {
    const { store, envs, value, params } = query;
    if (!store) return void notifyFailure('A loja precisa ser selecionada!');
    // Without reception there is no answer and no status. Users know that to read as if nothing was found.
    const { data, status = 0 } = await getProduct({
      envs,
      store,
      ...(value && { [value.type]: value.value }),
      origin: '',
      ...params,
    });
    if (data || isSilent) return data;
    notifyFailure(status === TIMED_OUT ? TIMEOUT : status >= 400 ? REFUSED : NOT_FOUND);
    return undefined;
  }

  return { fetch, getProduct };
}
