import { GroupPage } from './GroupPage';

/** The first page: the one area that is watched so far. */
export const Home = () => (
  <GroupPage
    title="Monitoramento de TI"
    tag="Gestão"
    card={{
      title: 'E-commerce',
      countsMismatchesIn: 'ecommerce',
      opens: '/menu/monitoring/ecommerce',
    }}
  />
);
