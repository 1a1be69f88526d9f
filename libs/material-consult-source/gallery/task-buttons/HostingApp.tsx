import '../../../../app/page-shell.css';
import { IonApp, IonPage, IonRouterOutlet, setupIonicReact } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { createFlow, createModule } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import { Route } from 'react-router-dom';
import { HandedOver } from './HandedOver';
import { HostPage } from './HostPage';

setupIonicReact({ mode: 'ios', animated: false });

/** Where the cards lead that open a page of another module. */
const NEIGHBOURS = { '/tools/price-change': '/item', '/task-apc': '/*', '/task/aem': '/detail' };

const modules = [
  { defaultPath: '/gallery', Flow: createFlow({ path: '/gallery', routes: { '/': HostPage } }) },
  ...Object.entries(NEIGHBOURS).map(([path, page]) =>
    createModule({
      path,
      load: async () => ({ default: createFlow({ path, routes: { [page]: HandedOver } }) }),
    }),
  ),
];

/** Another module's screen about a product, with the consult's cards below it, and the pages that these open. */
export default function HostingApp() {
  return (
    <IonApp>
      <profile.Provider>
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
      </profile.Provider>
    </IonApp>
  );
}
