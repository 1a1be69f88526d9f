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

const pageModule = (path: string, subPath: string, Page: ComponentType) =>
  createModule({ path, Flow: createFlow({ path, routes: { [subPath]: Page } }) });

const modules = [
  pageModule('/gallery', '/', StartPage),
  pageModule('/resume', '/product-detail', SummaryDetail),
  priceChanges,
  asv,
  lp,
];

/**
 * For browser tests: an app around `asv` and `lp`, with two neighbours: a summary that shows alerts, and the form for a
 * new price, to which some lead.
 */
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
