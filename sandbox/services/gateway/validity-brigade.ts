import { findProductByTrait, getProductsOfStore } from '../../group/products';
import { erpDay, erpTime, plusDays } from '../../server/dates';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld, type World } from '../../server/world';
import { findProductByCode, formatErpSku } from './codes';

/**
 * Units of a product that expire on the same day (`VALIDADE`), as somebody counted them. `DATA` and `HORA` are the day
 * and the time of the count.
 */
interface ExpiryCount {
  DATA: string;
  HORA: string;
  LOJA: string;
  QUANTIDADE: string;
  VALIDADE: string;
  DESCMERCA: string;
}

const counts = perWorld((world) => {
  const products = [
    findProductByTrait('plain'),
    findProductByTrait('onOffer'),
    ...getProductsOfStore('B031').slice(20, 30),
  ];
  return new Map(
    products.map((it, i) => [it.sku, [0, 1].map((n) => seedCount(world, it.name, i + n))]),
  );
});

function seedCount(world: World, DESCMERCA: string, index: number): ExpiryCount {
  const counted = plusDays(world.startedAt, -2 - index);
  const VALIDADE = erpDay(plusDays(world.startedAt, 3 + index * 4));
  const QUANTIDADE = `${6 + index * 2}.000`;
  return {
    DATA: erpDay(counted),
    HORA: erpTime(counted),
    LOJA: 'B031',
    QUANTIDADE,
    VALIDADE,
    DESCMERCA,
  };
}

function lookUp({ world, body }: ServiceRequest) {
  const { I_EAN11, I_MATERIAL, I_LOJA } = body.params;
  const product = findProductByCode(I_EAN11, I_MATERIAL);
  if (!product) return { E_CODSAP: '', E_EAN11: '', E_DESCMERCA: '', E_REBAIXA: '' };
  return {
    E_CODSAP: formatErpSku(product),
    E_EAN11: String(product.ean ?? ''),
    E_DESCMERCA: product.name,
    E_REBAIXA: product.trait === 'onOffer' ? 'S' : '',
    E_GRUPO_MERCA: product.group,
    ET_LISTA: (counts(world).get(product.sku) ?? []).filter(({ LOJA }) => LOJA === I_LOJA),
  };
}

function insert({ world, body }: ServiceRequest) {
  const { I_EAN11, I_MATERIAL, I_LOJA, I_QUANTIDADE, I_VALIDADE } = body.params;
  const product = findProductByCode(I_EAN11, I_MATERIAL);
  if (!product) return { E_MESSAGE: 'Material não encontrado' };
  const existing = counts(world).get(product.sku) ?? [];
  let now = world.clock.now();
  // Counts are told apart by the second of their last change.
  while (existing.some(({ DATA, HORA }) => DATA === erpDay(now) && HORA === erpTime(now))) {
    now = new Date(now.getTime() + 1000);
  }
  const count: ExpiryCount = {
    DATA: erpDay(now),
    HORA: erpTime(now),
    LOJA: I_LOJA,
    QUANTIDADE: I_QUANTIDADE,
    VALIDADE: I_VALIDADE,
    DESCMERCA: product.name,
  };
  counts(world).set(product.sku, [...existing, count]);
  return { E_MESSAGE: 'Brigada criada com sucesso' };
}

function remove({ world, body }: ServiceRequest) {
  const { I_DATA, I_HORA, I_LOJA, I_MATERIAL } = body.params;
  const product = findProductByCode(undefined, I_MATERIAL);
  const isRemoved = ({ DATA, HORA, LOJA }: ExpiryCount) =>
    DATA === I_DATA && HORA === I_HORA && LOJA === I_LOJA;
  if (product) {
    const remaining = (counts(world).get(product.sku) ?? []).filter((it) => !isRemoved(it));
    counts(world).set(product.sku, remaining);
  }
  return { E_MESSAGE: 'Brigada removida com sucesso' };
}

/** The brigade's counts of goods that expire soon. The app removes one by an update. */
export const validityBrigade: Routes = {
  'POST /v1/validity-brigade/brigade/validate': lookUp,
  'POST /v1/validity-brigade/brigade/insert': insert,
  'POST /v1/validity-brigade/brigade/update': remove,
};
