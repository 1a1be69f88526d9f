import { reloadApp } from '@mobile/platform';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';
import { LoadFailed } from './LoadFailed';
import { useGoBack } from './navigation';

/**
 * A newer version of the app may have been published since it was opened, and the file that is asked for is gone with
 * the old version. Starting again helps then, but only if the server can be reached.
 */
async function reloadIfServed(): Promise<void> {
  const { ok } = await fetch('/', { cache: 'no-store' });
  if (ok) reloadApp();
}

interface ModuleFailedProps {
  load(): Promise<void>;
}

/** Stands in the place of a module whose code could not be fetched. */
export function ModuleFailed({ load }: ModuleFailedProps) {
  const loadAgain = () => load().catch(reloadIfServed).catch(console.error);
  return (
    <XPage>
      <XHeader onBack={useGoBack()} />
      <XBody isFull>
        <LoadFailed onRetry={loadAgain} />
      </XBody>
    </XPage>
  );
}
