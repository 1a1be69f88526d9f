import { productWithEan, productWithSku } from '../../group/products';
import { onShelf } from '../../group/shelf';
import type { Service, ServiceRequest } from '../../server/service';
import { isSoldOnline } from './lines';
import { salesStores } from './places';

const findIn =
  (source: 'sap' | 'consinco') =>
  ({ world, body: { store, ean, sku } }: ServiceRequest) => {
    const place = salesStores(world).find((it) => it.store.id === store);
    const product = ean ? productWithEan(ean) : productWithSku(sku);
    const isKnown = place?.store.erp === source && product && isSoldOnline(place, product);
    return isKnown ? onShelf(world, place.store, product) : undefined;
  };

/** Gives one product as its store's own system has it now, or an empty answer if the store doesn't have the product. */
export const salesMaterial: Service = {
  base: '/svc/sales-material',
  bearer: {
    'POST /v1/sap/find': findIn('sap'),
    'POST /v1/velk/find': findIn('consinco'),
  },
};
