import { productWithSku, type Trait } from '../../group/products';
import { hasProduct, onShelf, weeklySales } from '../../group/shelf';
import { stores } from '../../group/stores';
import type { Routes, ServiceRequest } from '../../server/service';
import { perWorld } from '../../server/world';
import { erpSku } from './codes';

/** The ways in which products are supplied, by the ERP's names. */
const SUPPLY_WAYS: Partial<Record<Trait, string>> = {
  suppliedByMaker: 'DIRETO LOJA',
  suppliedSameDay: 'DIRETISSIMO',
  suppliedFromStock: 'ESTOCADO',
  suppliedOtherwise: 'CROSSDOCKING',
};

const orders = perWorld(() => ({ last: 4_500_120 }));

/** How a product is supplied, with the figures that the order form shows. The members have the ERP's own names. */
function supply({ world, body }: ServiceRequest) {
  const store = stores(world).get(body.stores[0]);
  const product = productWithSku(body.products[0]?.sku);
  // Inactive products can't be ordered.
  if (!store || !hasProduct(store, product) || product.trait === 'inactive') {
    return { ET_REL_ZRIS: [] };
  }
  const { stockDaysCurrent } = onShelf(world, store, product);
  return {
    ET_REL_ZRIS: [
      {
        MATNR: erpSku(product),
        WERKS: store.id,
        DISMM: 'ZR',
        MAKTX: product.name,
        MEINS: product.unit,
        EISBE: String(product.pack),
        EKGRP: '031',
        Z_FATOR_CONV: product.unit === 'KG' ? '1.000' : `${product.pack}.000`,
        MNG04: '240.000',
        DDE01: stockDaysCurrent,
        VMD30D: (weeklySales(store, product) / 7).toFixed(3),
        BSTME: product.unit === 'KG' ? 'KG' : 'FD',
      },
    ],
  };
}

function create({ world, body }: ServiceRequest) {
  if (!body.items?.length) return { ET_RETURN: [{ MESSAGE: 'Nenhum item informado' }] };
  const number = String(++orders(world).last);
  const MESSAGE = `Requisição ${number} criada com sucesso`;
  return { ET_RETURN: [{ MESSAGE, MESSAGE_V1: number }] };
}

/** What a store orders by itself: how a product is supplied, and the order. */
export const storeOrders: Routes = {
  'POST /v1/order-store/material/supply/info': supply,
  'POST /v1/order-store/delivery/type': ({ body }) => {
    const trait = productWithSku(body.sku)?.trait;
    return { E_DSTIPOENTREGA: (trait && SUPPLY_WAYS[trait]) ?? 'DIRETO LOJA' };
  },
  'POST /v1/order-store/collection/create': create,
};
