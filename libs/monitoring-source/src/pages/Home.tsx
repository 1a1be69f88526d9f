import { GroupPage } from './GroupPage';

export const Home = () => (
  <GroupPage
    title="Monitoramento de TI"
    tag="Gestão"
    group={{ title: 'E-commerce', path: 'ecommerce', route: '/menu/monitoring/ecommerce' }}
  />
);
