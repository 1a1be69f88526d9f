import { IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { Route } from 'react-router-dom';
import { ModulePage } from './components/ModulePage';
import { animationBuilder } from './libs/page-transition';
import { NotFoundPage } from './pages/NotFoundPage';
import { modules } from './routes';

export function Router() {
  return (
    <IonReactRouter>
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
