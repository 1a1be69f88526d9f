import { reloadApp } from '@mobile/platform';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';
import { LoadFailed } from './LoadFailed';
import { useGoBack } from './navigation';

/**
 * If a newer version of the app was published since it was opened, the old version's files are gone. Starting again
 * helps then, but only if the server can be reached.
 */
async function reloadIfServed(): Promise<void> {
  const { ok } = await fetch('/', { cache: 'no-store' });
  if (ok) reloadApp();
}

interface ModuleFailedProps {
  load(): Promise<void>;
}

/** In place of a module whose code could not be fetched. */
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
