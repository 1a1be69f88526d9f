import { lazyComponent } from '@mobile/feature-kit';
import { CrashBoundary } from './components/CrashBoundary';
import { StartFailed } from './pages/StartFailed';

const Legacy = lazyComponent(() => import('./App'));
// What every start needs is not left until something has been drawn.
void Legacy.preload();

/** The shell, in a file of its own, so that the page itself is there at once. */
export function Lazy() {
  return (
    <CrashBoundary fallback={<StartFailed />}>
      <Legacy />
    </CrashBoundary>
  );
}
