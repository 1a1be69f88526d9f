import { useGoBack, useRouteState } from '@mobile/feature-kit';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';
import { ScanOutcome } from './ScanOutcome';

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
