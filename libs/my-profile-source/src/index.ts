import { createModule } from '@mobile/feature-kit';
import { lazy } from 'react';
import { Provider } from './contexts/Provider';
import { useProfile } from './contexts/use-profile';

const profileModule = createModule({
  path: '/my-profile',
  load: () => import('./Flow'),
  shared: {
    Provider,
    useProfile,
    UseTerms: lazy(() => import('./pages/UseTerms')),
    PrivacyTerms: lazy(() => import('./pages/PrivacyTerms')),
    GuestScreen: lazy(() => import('./pages/GuestScreen')),
  },
});

export default profileModule;
export const { Flow } = profileModule;
export { StoreSelector } from './components/StoreSelector';
export type { Profile } from './contexts/use-profile-value';
export type {
  IStockRoles,
  IUserPermissions,
  SalesScope,
  StockRole,
  SummaryScope,
} from './session/permission-queries';
export { useProfile };
