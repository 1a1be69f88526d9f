import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';
import { ScanOutcome } from './ScanOutcome';

/** Another page that gets the code in place of the one that asked. */
export function ResultPage() {
  return (
    <XPage>
      <XHeader title="Resultado" onBack={useGoBack()} />
      <XBody>
        <ScanOutcome result={useRouteState()} />
      </XBody>
    </XPage>
  );
}
