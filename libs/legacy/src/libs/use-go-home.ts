import { useNavigation } from '@mobile/feature-kit';

const HOME = '/';

/** Leads home from a page that doesn't work. If that is the home page itself, the app is started anew. */
export function useGoHome(): () => void {
  const { replace } = useNavigation();
  return () => (location.pathname === HOME ? location.reload() : replace(HOME));
}
