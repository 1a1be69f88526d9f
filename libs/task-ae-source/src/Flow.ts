import { createFlow } from '@mobile/feature-kit';
import { StockAdjustProvider } from './contexts/StockAdjustProvider';

export default createFlow({
  path: '/task/ae',
  Provider: StockAdjustProvider,
  routes: {},
});
