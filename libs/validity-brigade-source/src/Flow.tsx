import { createFlow } from '@mobile/feature-kit';
import { BrigadeProvider } from './contexts/BrigadeProvider';
import { BrigadeItem } from './pages/BrigadeItem';
import { CollectedItems } from './pages/CollectedItems';
import { Home } from './pages/Home';

export default createFlow({
  path: '/tools/validity-brigade',
  Provider: BrigadeProvider,
  routes: {
    '': Home,
    '/brigade-item': BrigadeItem,
    '/collected-items': CollectedItems,
  },
});
