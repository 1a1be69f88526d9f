import { GroupPage } from './GroupPage';

/** The first page: the areas that are watched. */
export const Home = () => (
  <GroupPage
    title="Monitoramento de TI"
    tag="Gestão"
    group={{
      title: 'E-commerce',
      pathInRecord: 'ecommerce',
      route: '/menu/monitoring/ecommerce',
    }}
  />
);
