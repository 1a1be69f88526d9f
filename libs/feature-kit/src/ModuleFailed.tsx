import { startAnew } from '@mobile/platform';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';
import { LoadFailed } from './LoadFailed';
import { useGoBack } from './navigation';

/** Since the app was opened, a newer version may have taken the place of the code that it asks for. */
async function startAnewIfServed(): Promise<void> {
  const { ok } = await fetch('/', { cache: 'no-store' });
  if (ok) startAnew();
}

interface ModuleFailedProps {
  load(): Promise<void>;
}

/** In place of a module whose code could not be fetched. */
export function ModuleFailed({ load }: ModuleFailedProps) {
  const loadAgain = () => load().catch(startAnewIfServed).catch(console.error);
  return (
    <XPage>
      <XHeader onBack={useGoBack()} />
      <XBody isFull>
        <LoadFailed load={loadAgain} />
      </XBody>
    </XPage>
  );
}
