import { IonApp } from '@ionic/react';
import { createFlow, createModule } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import type { ComponentType } from 'react';
import { ModulePages } from '../../../feature-kit/gallery/module-pages/ModulePages';
import { HostPage } from './HostPage';
import { ReceivedData } from './ReceivedData';

const moduleWithPage = (path: string, page: string, Page: ComponentType) =>
  createModule({ path, Flow: createFlow({ path, routes: { [page]: Page } }) });

const modules = [
  moduleWithPage('/gallery', '/', HostPage),
  // Some cards open these.
  moduleWithPage('/tools/price-change', '/item', ReceivedData),
  moduleWithPage('/task-apc', '/*', ReceivedData),
  moduleWithPage('/task/aem', '/detail', ReceivedData),
];

/** Another module's screen about a product, with the consult's cards, and the pages that these open. */
export default function HostingApp() {
  return (
    <IonApp>
      <profile.Provider>
        <ModulePages modules={modules} />
      </profile.Provider>
    </IonApp>
  );
}
