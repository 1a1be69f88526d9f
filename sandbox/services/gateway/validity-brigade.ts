import { productsOf, productWith } from '../../group/products';
import { erpDay, erpTime, plusDays } from '../../server/dates';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld, type World } from '../../server/world';
import { erpSku, productOf } from './codes';

/**
 * Units of a product that expire on the same day (`VALIDADE`), as somebody counted them. `DATA` and `HORA` are the day
 * and the time of the count.
 */
interface Entry {
  DATA: string;
  HORA: string;
  LOJA: string;
  QUANTIDADE: string;
  VALIDADE: string;
  DESCMERCA: string;
}

const entries = perWorld((world) => {
  const products = [
    productWith('plain'),
    productWith('onOffer'),
    ...productsOf('B031').slice(20, 30),
  ];
  return new Map(
    products.map((it, i) => [it.sku, [0, 1].map((n) => seeded(world, it.name, i + n))]),
  );
});

function seeded(world: World, DESCMERCA: string, place: number): Entry {
  const counted = plusDays(world.startedAt, -2 - place);
  const VALIDADE = erpDay(plusDays(world.startedAt, 3 + place * 4));
  const QUANTIDADE = `${6 + place * 2}.000`;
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
  const product = productOf(I_EAN11, I_MATERIAL);
  if (!product) return { E_CODSAP: '', E_EAN11: '', E_DESCMERCA: '', E_REBAIXA: '' };
  return {
    E_CODSAP: erpSku(product),
    E_EAN11: String(product.ean ?? ''),
    E_DESCMERCA: product.name,
    E_REBAIXA: product.trait === 'onOffer' ? 'S' : '',
    E_GRUPO_MERCA: product.group.slice(0, 9),
    ET_LISTA: (entries(world).get(product.sku) ?? []).filter(({ LOJA }) => LOJA === I_LOJA),
  };
}

function insert({ world, body }: ServiceRequest) {
  const { I_EAN11, I_MATERIAL, I_LOJA, I_QUANTIDADE, I_VALIDADE } = body.params;
  const product = productOf(I_EAN11, I_MATERIAL);
  if (!product) return { E_MESSAGE: 'Material não encontrado' };
  const listed = entries(world).get(product.sku) ?? [];
  let now = world.clock.now();
  // Entries are told apart by the second of their last change.
  while (listed.some(({ DATA, HORA }) => DATA === erpDay(now) && HORA === erpTime(now))) {
    now = new Date(now.getTime() + 1000);
  }
  const entry: Entry = {
    DATA: erpDay(now),
    HORA: erpTime(now),
    LOJA: I_LOJA,
    QUANTIDADE: I_QUANTIDADE,
    VALIDADE: I_VALIDADE,
    DESCMERCA: product.name,
  };
  entries(world).set(product.sku, [...listed, entry]);
  return { E_MESSAGE: 'Brigada criada com sucesso' };
}

function remove({ world, body }: ServiceRequest) {
  const { I_DATA, I_HORA, I_LOJA, I_MATERIAL } = body.params;
  const product = productOf(undefined, I_MATERIAL);
  const isIt = ({ DATA, HORA, LOJA }: Entry) =>
    DATA === I_DATA && HORA === I_HORA && LOJA === I_LOJA;
  if (product) {
    const staying = (entries(world).get(product.sku) ?? []).filter((it) => !isIt(it));
    entries(world).set(product.sku, staying);
  }
  return { E_MESSAGE: 'Brigada removida com sucesso' };
}

/** The brigade's counts of goods that expire soon. The app removes an entry by an update. */
export const validityBrigade: Routes = {
  'POST /v1/validity-brigade/brigade/validate': lookUp,
  'POST /v1/validity-brigade/brigade/insert': insert,
  'POST /v1/validity-brigade/brigade/update': remove,
};
