import { useBackButton, useGoBack, useSharedState } from '@mobile/feature-kit';
import { GoogleAnalytics } from '@mobile/older-clients';
import { XPage } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { BarCodeScannerComponent } from '../../../components/BarCodeScannerComponent';
import { AlertDialog } from './AlertDialog';
import { useCameraReading } from './camera/use-camera-reading';
import { DriverForm } from './forms/DriverForm';
import { StartReceivingForm } from './forms/StartReceivingForm';
import { InvoicesView } from './invoices/InvoicesView';
import { VIEW } from './page-store';
import { usePageStore } from './use-page-store';
import './receiving-protocol.css';

/**
 * The receiving protocol of a truck. The user gathers its invoices by camera or by typing, puts them under one protocol
 * with the driver's data, and starts their receiving. The rest is done in the tax portal, a web page outside of the
 * app.
 */
export function ReceivingProtocolPage() {
  const page = usePageStore();
  const { mode, dialogs } = useSharedState(page.state);
  const reading = useCameraReading(page);
  const goBack = useGoBack();
  const leave = () => reading.backToListOr(goBack);
  useBackButton(leave);
  useEffect(() => void GoogleAnalytics.setLogEvent('RECEIVING_PROTOCOL', 'VIEW'), []);

  const isCameraShown = mode === VIEW.camera;
  return (
    // The camera's picture lies behind the page.
    <XPage background={isCameraShown ? 'transparent' : undefined}>
      <BarCodeScannerComponent
        show={isCameraShown}
        onGoBackHandler={leave}
        onClickManuallyButtonHandler={reading.showManualEntry}
      />
      {mode === VIEW.driverForm && <DriverForm page={page} />}
      {mode === VIEW.startReceivingForm && <StartReceivingForm page={page} />}
      {mode === VIEW.list && <InvoicesView page={page} reading={reading} />}
      <AlertDialog page={page} dialogs={dialogs} />
    </XPage>
  );
}
