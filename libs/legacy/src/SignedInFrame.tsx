import { IonApp, setupIonicReact } from '@ionic/react';
import { XApp, XConfigProvider } from '@team_tovi/kelpa';
import { RootProvider } from './contexts/RootProvider';
import { Router } from './Router';

const prefersStillness = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
setupIonicReact({
  mode: 'ios',
  animated: !prefersStillness,
  // It knows nothing of the pages within a module, nor of what a page asks before it is left.
  swipeBackEnabled: false,
});

/** What stands around every page of the signed-in app. */
export function SignedInFrame() {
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
