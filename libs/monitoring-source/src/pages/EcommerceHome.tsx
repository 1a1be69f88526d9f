import { GroupPage } from './GroupPage';

/** The second page: what is checked in the online shops. */
export const EcommerceHome = () => (
  <GroupPage
    title="E-commerce"
    tag="Monitoramento"
    group={{
      title: 'SKU VTEX',
      pathInRecord: 'ecommerce.sku_vtex',
      route: '/menu/monitoring/ecommerce/sku-vtex',
    }}
  />
);
