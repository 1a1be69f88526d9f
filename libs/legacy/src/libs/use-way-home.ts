import { useNavigation } from '@mobile/feature-kit';

const HOME = '/';

/** Leads home from a page that is of no use; when that is home itself, by starting the app anew. */
export function useWayHome(): () => void {
  const { replace } = useNavigation();
  return () => (location.pathname === HOME ? location.reload() : replace(HOME));
}
