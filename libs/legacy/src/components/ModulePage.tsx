import { IonPage } from '@ionic/react';
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { matchPath, useLocation } from 'react-router-dom';
import { RouteCrashed } from '../pages/RouteCrashed';
import { CrashBoundary } from './CrashBoundary';

/**
 * A page of the outlet. It is there before the module's code is: the outlet leaves pages that come late invisible.
 */
export function ModulePage({ path, children }: PropsWithChildren<{ path: string }>) {
  const page = useRef<HTMLDivElement>(null);
  const { pathname } = useLocation();
  const isOnTop = matchPath({ path, end: path === '/' }, pathname) !== null;

  // A page that gives way to another while it is still opening is shown once more when it has opened, over that one.
  useEffect(() => {
    const outlet = page.current?.parentElement;
    if (isOnTop || !outlet) return;
    const hide = () => page.current?.classList.add('ion-page-hidden');
    outlet.addEventListener('ionNavDidChange', hide);
    return () => outlet.removeEventListener('ionNavDidChange', hide);
  }, [isOnTop]);

  return (
    <IonPage ref={page}>
      <CrashBoundary fallback={<RouteCrashed />}>{children}</CrashBoundary>
    </IonPage>
  );
}
