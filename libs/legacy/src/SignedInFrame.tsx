import { IonApp, setupIonicReact } from '@ionic/react';
import { useAutoRefresh } from '@mobile/feature-kit';
import { XApp, XConfigProvider } from '@team_tovi/kelpa';
import { RootProvider } from './contexts/RootProvider';
import { renewPushToken } from './libs/push';
import { Router } from './Router';

const prefersReducedMotion = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
setupIonicReact({
  mode: 'ios',
  animated: !prefersReducedMotion,
  // The swipe would skip a module's own pages, and the questions that some of them ask before they are left.
  swipeBackEnabled: false,
});

/** What stands around every page of the signed-in app. */
export function SignedInFrame() {
  useAutoRefresh(() => renewPushToken().catch(console.error));
  return (
    <IonApp>
      <XApp>
        <XConfigProvider country="br">
          <RootProvider>
            <Router />
          </RootProvider>
        </XConfigProvider>
      </XApp>
    </IonApp>
  );
}
