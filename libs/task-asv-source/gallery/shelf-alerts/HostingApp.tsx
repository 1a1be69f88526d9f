import { IonApp } from '@ionic/react';
import { createFlow, createModule } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import taskCenter from '@mobile/task-center-source';
import lp from '@mobile/task-lp-source';
import priceChanges from '@mobile/task-sap-source';
import type { ComponentType } from 'react';
import { ModulePages } from '../../../feature-kit/gallery/module-pages/ModulePages';
import asv from '../../src';
import { StartPage } from './StartPage';
import { SummaryDetail } from './SummaryDetail';

const page = (path: string, subPath: string, Page: ComponentType) =>
  createModule({ path, Flow: createFlow({ path, routes: { [subPath]: Page } }) });

const modules = [
  page('/gallery', '/', StartPage),
  page('/resume', '/product-detail', SummaryDetail),
  priceChanges,
  asv,
  lp,
];

/** The shelf alerts with their neighbours: a summary that shows them, and the form that follows from one. */
export default function HostingApp() {
  return (
    <IonApp>
      <profile.Provider>
        <taskCenter.Provider>
          <ModulePages modules={modules} />
        </taskCenter.Provider>
      </profile.Provider>
    </IonApp>
  );
}
