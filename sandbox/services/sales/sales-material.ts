import { findProductByEan, findProductBySku } from '../../group/products';
import { getStoreProduct, hasProduct } from '../../group/store-products';
import type { Service, ServiceRequest } from '../../server/service';
import { salesStores } from './sales-stores';

const findProduct =
  (erp: 'sap' | 'consinco') =>
  ({ world, body: { store, ean, sku } }: ServiceRequest) => {
    const salesStore = salesStores(world).find((it) => it.store.id === store);
    const product = ean ? findProductByEan(ean) : findProductBySku(sku);
    const isKnown = salesStore?.store.erp === erp && hasProduct(salesStore.store, product);
    return isKnown ? getStoreProduct(world, salesStore.store, product) : undefined;
  };

/** Gives one product as its store's own system has it now, or an empty answer if the store doesn't sell it. */
export const salesMaterial: Service = {
  base: '/svc/sales-material',
  withToken: {
    'POST /v1/sap/find': findProduct('sap'),
    'POST /v1/velk/find': findProduct('consinco'),
  },
};
