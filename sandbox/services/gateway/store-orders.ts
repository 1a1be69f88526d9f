import { findProductBySku, type Trait } from '../../group/products';
import { getStoreProduct, hasProduct, weeklySales } from '../../group/store-products';
import { stores } from '../../group/stores';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';
import { formatErpSku } from './codes';

const DELIVERY_TYPES: Partial<Record<Trait, string>> = {
  suppliedByMaker: 'DIRETO LOJA',
  suppliedSameDay: 'DIRETISSIMO',
  suppliedFromStock: 'ESTOCADO',
  suppliedOtherwise: 'CROSSDOCKING',
};

const orders = perWorld(() => ({ lastNumber: 4_500_120 }));

/** The figures that the order form shows, under the ERP's own names. Most are made up. */
function getSupplyInfo({ world, body }: ServiceRequest) {
  const store = stores(world).get(body.stores[0]);
  const product = findProductBySku(body.products[0]?.sku);
  // Inactive products can't be ordered.
  if (!store || !hasProduct(store, product) || product.trait === 'inactive') {
    return { ET_REL_ZRIS: [] };
  }
  const { stockDaysCurrent } = getStoreProduct(world, store, product);
  return {
    ET_REL_ZRIS: [
      {
        MATNR: formatErpSku(product),
        WERKS: store.id,
        DISMM: 'ZR',
        MAKTX: product.name,
        MEINS: product.unit,
        EISBE: String(product.packSize),
        EKGRP: '031',
        Z_FATOR_CONV: product.unit === 'KG' ? '1.000' : `${product.packSize}.000`,
        MNG04: '240.000',
        DDE01: stockDaysCurrent,
        VMD30D: (weeklySales(store, product) / 7).toFixed(3),
        BSTME: product.unit === 'KG' ? 'KG' : 'FD',
      },
    ],
  };
}

function createOrder({ world, body }: ServiceRequest) {
  if (!body.items?.length) return { ET_RETURN: [{ MESSAGE: 'Nenhum item informado' }] };
  const number = String(++orders(world).lastNumber);
  const MESSAGE = `Requisição ${number} criada com sucesso`;
  return { ET_RETURN: [{ MESSAGE, MESSAGE_V1: number }] };
}

/** What a store orders by itself: how a product is supplied, and the order. */
export const storeOrders: Routes = {
  'POST /v1/order-store/material/supply/info': getSupplyInfo,
  'POST /v1/order-store/delivery/type': ({ body }) => {
    const trait = findProductBySku(body.sku)?.trait;
    return { E_DSTIPOENTREGA: (trait && DELIVERY_TYPES[trait]) ?? 'DIRETO LOJA' };
  },
  'POST /v1/order-store/collection/create': createOrder,
};
