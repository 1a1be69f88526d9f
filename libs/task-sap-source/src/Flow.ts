import { createFlow } from '@mobile/feature-kit';
import { TaskSAPProvider } from './contexts/TaskSAPProvider';
import { DetailSAP } from './pages/DetailSAP';
import { Home } from './pages/Home';
import { PriceChangeItem } from './pages/PriceChangeItem';

export default createFlow({
  path: '/tools/price-change',
  Provider: TaskSAPProvider,
  routes: { '': Home, '/item': PriceChangeItem, '/detail': DetailSAP },
});
