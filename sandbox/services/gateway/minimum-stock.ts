import { findProductBySku } from '../../group/products';
import { updateStoreProduct } from '../../group/store-products';
import { HttpError } from '../../server/responses';
import type { Routes } from '../../server/service';

/** Sets the stock below which a store gets more of a product. */
export const minimumStock: Routes = {
  'POST /v1/minimum-stock/create': ({ world, body }) => {
    const product = findProductBySku(body.sku);
    if (!product) throw new HttpError(422, { message: 'Material não encontrado' });
    updateStoreProduct(world, body.store, product.sku, { actualMinimum: String(body.newMinimum) });
    return { message: 'Estoque mínimo atualizado' };
  },
};
