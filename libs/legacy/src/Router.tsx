import { IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { Route } from 'react-router-dom';
import { ModulePage } from './components/ModulePage';
import { animationBuilder } from './libs/page-transition';
import { modules } from './modules';
import { NotFoundPage } from './pages/NotFoundPage';

// The router asks for a decision about its next version, and complains in the console without one.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

export function Router() {
  return (
    <IonReactRouter future={future}>
      <IonRouterOutlet animation={animationBuilder}>
        {modules.map(({ defaultPath, Flow }) => (
          <Route
            key={defaultPath}
            path={defaultPath === '/' ? '/' : `${defaultPath}/*`}
            element={
              <ModulePage>
                <Flow />
              </ModulePage>
            }
          />
        ))}
        <Route
          path="*"
          element={
            <ModulePage>
              <NotFoundPage />
            </ModulePage>
          }
        />
      </IonRouterOutlet>
    </IonReactRouter>
  );
}
