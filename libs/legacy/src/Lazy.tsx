import { lazyComponent } from '@mobile/feature-kit';
import { CrashBoundary } from './components/CrashBoundary';
import { StartFailed } from './pages/StartFailed';

const Legacy = lazyComponent(() => import('./App'));

/** The shell, fetched when first drawn, so that the page itself is there at once. */
export function Lazy() {
  return (
    <CrashBoundary fallback={<StartFailed />}>
      <Legacy />
    </CrashBoundary>
  );
}
