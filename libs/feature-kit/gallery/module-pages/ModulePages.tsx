import './ModulePages.css';
import { IonPage, IonRouterOutlet, setupIonicReact } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import type { FeatureModule } from '@mobile/feature-kit';
import { Route } from 'react-router-dom';

setupIonicReact({ mode: 'ios', animated: false });

/** Modules whose pages lie on top of each other, as in the app. */
export const ModulePages = ({ modules }: { modules: Omit<FeatureModule, 'preload'>[] }) => (
  <IonReactRouter>
    <IonRouterOutlet>
      {modules.map(({ defaultPath, Flow }) => (
        <Route
          key={defaultPath}
          path={`${defaultPath}/*`}
          element={
            <IonPage>
              <Flow />
            </IonPage>
          }
        />
      ))}
    </IonRouterOutlet>
  </IonReactRouter>
);
