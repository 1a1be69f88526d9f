import { IonApp } from '@ionic/react';
import { createFlow, createModule } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import { ModulePages } from '../../../feature-kit/gallery/module-pages/ModulePages';
import { HostPage } from './HostPage';
import { ReceivedData } from './ReceivedData';

/** The modules that some cards open, by their paths, and the page of each that opens. */
const NEIGHBOURS = { '/tools/price-change': '/item', '/task-apc': '/*', '/task/aem': '/detail' };

const modules = [
  { defaultPath: '/gallery', Flow: createFlow({ path: '/gallery', routes: { '/': HostPage } }) },
  ...Object.entries(NEIGHBOURS).map(([path, page]) =>
    createModule({
      path,
      load: async () => ({ default: createFlow({ path, routes: { [page]: ReceivedData } }) }),
    }),
  ),
];

/** Another module's screen about a product, with the consult's cards below it, and the pages that these open. */
export default function HostingApp() {
  return (
    <IonApp>
      <profile.Provider>
        <ModulePages modules={modules} />
      </profile.Provider>
    </IonApp>
  );
}
