import '../../../../app/page-shell.css';
import { IonApp, IonPage, IonRouterOutlet, setupIonicReact } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { createFlow } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import taskCenter from '@mobile/task-center-source';
import type { ComponentType } from 'react';
import { Route } from 'react-router-dom';
import asv from '../../src';
import { PriceChange } from './PriceChange';
import { StartPage } from './StartPage';
import { SummaryDetail } from './SummaryDetail';

setupIonicReact({ mode: 'ios', animated: false });

const page = (path: string, subPath: string, Page: ComponentType) => ({
  defaultPath: path,
  Flow: createFlow({ path, routes: { [subPath]: Page } }),
});

const modules = [
  page('/gallery', '/', StartPage),
  page('/resume', '/product-detail', SummaryDetail),
  page('/tools/price-change', '/item', PriceChange),
  asv,
];

/** The shelf alerts with their neighbours: a summary that shows them, and the form that follows from one. */
export default function HostingApp() {
  return (
    <IonApp>
      <profile.Provider>
        <taskCenter.Provider>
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
        </taskCenter.Provider>
      </profile.Provider>
    </IonApp>
  );
}
