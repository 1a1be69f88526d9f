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
  page('/gallery', StartPage),
  page('/asking', AskingPage),
  page('/result', ResultPage),
  scanner,
];

/** A screen that asks for all kinds of codes, one that gets them, and the scanner in between. */
export default function ScanningApp() {
  return (
    <IonApp>
      <ScannerProvider>
        <ModulePages modules={modules} />
      </ScannerProvider>
    </IonApp>
  );
}
