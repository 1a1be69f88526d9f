import '../../../../app/page-shell.css';
import { IonApp, IonPage, IonRouterOutlet, setupIonicReact } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { createFlow } from '@mobile/feature-kit';
import type { ComponentType } from 'react';
import { Route } from 'react-router-dom';
import scanner, { ScannerProvider } from '../../src';
import { AskingPage } from './AskingPage';
import { ResultPage } from './ResultPage';
import { StartPage } from './StartPage';

setupIonicReact({ mode: 'ios', animated: false });

const modules: { path: string; Flow: ComponentType }[] = [
  { path: '/gallery', Flow: createFlow({ path: '/gallery', routes: { '/': StartPage } }) },
  { path: '/asking', Flow: createFlow({ path: '/asking', routes: { '/': AskingPage } }) },
  { path: '/result', Flow: createFlow({ path: '/result', routes: { '/': ResultPage } }) },
  { path: scanner.defaultPath, Flow: scanner.Flow },
];

/** A screen that asks for all kinds of codes, one that gets them, and the scanner in between. */
export default function ScanningApp() {
  return (
    <IonApp>
      <ScannerProvider>
        <IonReactRouter>
          <IonRouterOutlet>
            {modules.map(({ path, Flow }) => (
              <Route
                key={path}
                path={`${path}/*`}
                element={
                  <IonPage>
                    <Flow />
                  </IonPage>
                }
              />
            ))}
          </IonRouterOutlet>
        </IonReactRouter>
      </ScannerProvider>
    </IonApp>
  );
}
