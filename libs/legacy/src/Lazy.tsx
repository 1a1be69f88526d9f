import { lazyComponent } from '@mobile/feature-kit';
import { ErrorBoundary } from './components/ErrorBoundary';
import { StartFailed } from './pages/StartFailed';

const load = () => import('./App');
// Begins at once: every start needs this code, and the first drawing would ask for it only later.
load().catch(() => undefined);

const Legacy = lazyComponent(async () => (await load()).start());

/** The shell, in a file of its own, so that the page itself is there at once. */
export function Lazy() {
  return (
    <ErrorBoundary fallback={<StartFailed />}>
      <Legacy />
    </ErrorBoundary>
  );
}
