import { IonApp } from '@ionic/react';
import { createFlow } from '@mobile/feature-kit';
import type { ComponentType } from 'react';
import { ModulePages } from '../../../feature-kit/gallery/module-pages/ModulePages';
import scanner, { ScannerProvider } from '../../src';
import { AskingPage } from './AskingPage';
import { ResultPage } from './ResultPage';
import { StartPage } from './StartPage';

const page = (path: string, Page: ComponentType) => ({
  defaultPath: path,
  Flow: createFlow({ path, routes: { '/': Page } }),
});

const modules = [
  // The gallery's own address.
  page('/gallery', StartPage),
  page('/asking', AskingPage),
  page('/result', ResultPage),
  scanner,
];

/** For the gallery and the browser tests: a page that asks for codes, and another one that gets them. */
export default function ScanningApp() {
  return (
    <IonApp>
      <ScannerProvider>
        <ModulePages modules={modules} />
      </ScannerProvider>
    </IonApp>
  );
}
