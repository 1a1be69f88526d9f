import { fetchProduct, type ReadFrom, type Scanner } from '@mobile/feature-kit';
import {
  type IOrderItem,
  type IProduct,
  type IProductCode,
  type IStore,
  type ISupplyInfo,
  OrderStoreClient,
} from '@mobile/ondra-br-common-components';
import { formatErpSku, isDayGiven } from '@mobile/platform';
import { findRoute } from './supply-routes';

type Supply = ISupplyInfo['ET_REL_ZRIS'][number];
type OnFailure = Scanner['handleError'];

const dayOrNone = (day = '') => (isDayGiven(day) ? day : '');

interface OrderableProduct {
  product: IProduct;
  supply: Supply;
  route: IOrderItem['type_collect'];
  /** The directory login of who orders. */
  login: string;
}

/** With nothing ordered yet. */
const createItem = ({
  product,
  supply,
  route,
  login,
}: OrderableProduct): Omit<IOrderItem, 'preCollectionId'> => ({
  store_collect: supply.WERKS,
  type_collect: route,
  userad_request: login,
  sku_product: supply.MATNR,
  description_product: supply.MAKTX,
  ean_product: String(product.ean ?? ''),
  unit_measurement: supply.MEINS,
  amount_collect: '0',
  store_stock: product.stockInventory ?? '0',
  safety_stock: supply.EISBE,
  store_request: supply.EKGRP,
  conversion_factor: supply.Z_FATOR_CONV,
  amount_atp: supply.MNG04,
  dde: supply.DDE01,
  average_sale: supply.VMD30D,
  internal_replenishment: '', // always empty
  // Only an empty type says that there is no promotion.
  is_promotion: product.promotionType === '' ? 'NAO' : 'SIM',
  start_promotion: dayOrNone(product.promotionStartDate),
  end_promotion: dayOrNone(product.promotionEndDate),
  imageUrl: product.imageUrl,
  unitOrder: supply.BSTME,
  // Day and time are filled in when the order is sent.
  date_request: '',
  time_request: '',
  section: product.sectionValue ?? '',
  weightVariable: product.weightVariable,
});

/**
 * Reads a product for an order: first the product, then its supply, then the route by which the store gets it. If one
 * is missing, the store can't order it: `onFailure` is told why, and ends the lookup by an error.
 */
export async function fetchItem(
  readFrom: ReadFrom,
  store: IStore,
  code: IProductCode,
  login: string,
  onFailure: OnFailure,
) {
  const fail = (description: string, title = 'Ocorreu um erro') =>
    onFailure({ title, description, ...code });
  const product = await fetchProduct(readFrom, store, code, onFailure);
  const info = await readFrom(OrderStoreClient).supplyInfo({
    stores: [store.id],
    products: [{ sku: formatErpSku(product.sku) }],
  });
  if (info.status >= 400) return fail('Erro ao consultar dados do pedido loja');
  const supplies = info.data?.ET_REL_ZRIS;
  // Nobody knows whether the product can be ordered: the scanner says that something went wrong.
  if (!supplies) throw new Error('The ERP tells nothing of the supply');
  const supply = supplies[0];
  if (!supply) {
    return fail('Produto indisponível para o pedido loja', 'Produto não encontrado');
  }
  const { status, data } = await readFrom(OrderStoreClient).deliveryType({
    // The ERP wants this with every question.
    consult_tables: 'X',
    sku: supply.MATNR,
    store: supply.WERKS,
    type_mrp: supply.DISMM,
  });
  if (status >= 400) {
    return fail('Erro ao verificar o tipo de pedido disponível para o produto');
  }
  const route = findRoute(data?.E_DSTIPOENTREGA, store.id);
  if (!route) {
    return fail(
      'Esse produto não pode ser coletado por não atender a via de abastecimento correta.',
      'Atenção',
    );
  }
  return createItem({ product, supply, route, login });
}
