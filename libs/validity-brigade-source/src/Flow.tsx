import { createFlow } from '@mobile/feature-kit';
import { BrigadeProvider } from './contexts/BrigadeProvider';
import { BrigadeItem } from './pages/BrigadeItem';
import { CollectedItems } from './pages/CollectedItems';
import { Home } from './pages/Home';

/**
 * The validity brigade: staff go along the shelves and record which goods expire when. The user chooses a place, scans
 * a product, and adds an expiry date with its quantity. The ERP keeps the dates, and the device remembers those that it
 * has seen.
 */
export default createFlow({
  path: '/tools/validity-brigade',
  Provider: BrigadeProvider,
  routes: {
    '': Home,
    '/brigade-item': BrigadeItem,
    '/collected-items': CollectedItems,
  },
});
