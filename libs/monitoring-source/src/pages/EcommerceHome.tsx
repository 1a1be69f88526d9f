import { GroupPage } from './GroupPage';

/** The second page: what is checked in the online shops. */
export const EcommerceHome = () => (
  <GroupPage
    title="E-commerce"
    tag="Monitoramento"
    card={{
      title: 'SKU VTEX',
      countsMismatchesIn: 'ecommerce.sku_vtex',
      opens: '/menu/monitoring/ecommerce/sku-vtex',
    }}
  />
);
