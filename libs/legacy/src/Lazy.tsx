import { lazyComponent } from '@mobile/feature-kit';
import { ErrorBoundary } from './components/ErrorBoundary';
import { StartFailed } from './pages/StartFailed';

const load = () => import('./App');
// Begins at once: the first drawing would ask for this code only later.
load().catch(() => undefined);

const Legacy = lazyComponent(async () => (await load()).start());

/** The shell, whose root component `start` gives. It has a file of its own, so that the page is there at once. */
export function Lazy() {
  return (
    <ErrorBoundary fallback={<StartFailed />}>
      <Legacy />
    </ErrorBoundary>
  );
}
