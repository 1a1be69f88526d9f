import { createModule, fetchOnce, lazyComponent } from '@mobile/feature-kit';
import { MaterialDetailRow } from './components/MaterialDetailRow';
import { fetchProduct, type IProductLookup } from './lookup/fetch-product';

/** The product consult. `shared` is for modules that are built elsewhere; those here import the functions below. */
const materialConsult = createModule({
  path: '/menu/material-consult',
  load: () => import('./Flow'),
  shared: {
    fetch: (lookup: IProductLookup) =>
      fetchOnce(
        { because: 'Modules that are built elsewhere refresh the product themselves' },
        (readFrom) => fetchProduct(readFrom, lookup),
      ),
    DetailRow: MaterialDetailRow,
    ConfirmTask: lazyComponent(() => import('./tasks/ConfirmTask')), // asks before a task is raised
    TaskButtons: lazyComponent(() => import('./components/MaterialTaskButtons')),
  },
});

export default materialConsult;
export const { Flow } = materialConsult;
// `fetchProduct` looks a code up. `useFreshProduct` is for a page that shows a product. `differingTillPrice` is there
// only if it isn't the ERP's.
export type { IProductFound } from './lookup/fetch-product';
export { useFreshProduct } from './lookup/use-fresh-product';
export { useTillPrice } from './lookup/use-till-price';
export { findPrinters, type MobilePrinters } from './printing/find-printers';
export { differingTillPrice } from './product/till-price';
export type { RaisableKind } from './tasks/create-task';
export { fetchProduct };
