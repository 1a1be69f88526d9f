import { IonPage } from '@ionic/react';
import type { PropsWithChildren } from 'react';
import { RouteCrashed } from '../pages/RouteCrashed';
import { CrashBoundary } from './CrashBoundary';

/**
 * A page of the outlet. It is there before the module's code is: the outlet leaves pages that come late invisible.
 */
export function ModulePage({ children }: PropsWithChildren) {
  return (
    <IonPage>
      <CrashBoundary fallback={<RouteCrashed />}>{children}</CrashBoundary>
    </IonPage>
  );
}
