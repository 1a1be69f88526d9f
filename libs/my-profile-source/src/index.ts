import { createModule, lazyComponent } from '@mobile/feature-kit';
import { Provider } from './contexts/Provider';
import { useProfile } from './contexts/use-profile';

/** The user's profile and the session. Other modules read the user, the store and the rights by `useProfile`. */
const profileModule = createModule({
  path: '/my-profile',
  load: () => import('./Flow'),
  shared: {
    Provider,
    useProfile,
    // The shell shows these three before the sign-in.
    UseTerms: lazyComponent(() => import('./pages/UseTerms')),
    PrivacyTerms: lazyComponent(() => import('./pages/PrivacyTerms')),
    GuestScreen: lazyComponent(() => import('./pages/GuestScreen')),
  },
});

export default profileModule;
export const { Flow } = profileModule;
export { StoreSelector } from './components/StoreSelector';
export type { Profile } from './contexts/use-profile-value';
/** Guesses by the token whether there will be a tab "Gestão": the home is drawn before the rights are known. */
export { expectsManagerTab } from './session/expects-manager-tab';
export type { IStockRoles, StockRole } from './session/permission-queries';
export { useProfile };
