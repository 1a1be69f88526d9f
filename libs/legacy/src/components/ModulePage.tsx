import { IonPage } from '@ionic/react';
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { matchPath, useLocation, useNavigationType } from 'react-router-dom';
import { RouteCrashed } from '../pages/RouteCrashed';
import { CrashBoundary } from './CrashBoundary';

/**
 * A page of the outlet. It is there before the module's code is: the outlet leaves pages that come late invisible.
 */
export function ModulePage({ path, children }: PropsWithChildren<{ path: string }>) {
  const page = useRef<HTMLDivElement>(null);
  const { pathname } = useLocation();
  const isOnTop = matchPath({ path, end: path === '/' }, pathname) !== null;
  const isReplaced = useNavigationType() === 'REPLACE' && !isOnTop;

  // A page that is replaced while it is still opening is shown once more when it has opened, over the other one.
  useEffect(() => {
    const outlet = page.current?.parentElement;
    if (!isReplaced || !outlet) return;
    const hide = () => page.current?.classList.add('ion-page-hidden');
    outlet.addEventListener('ionNavDidChange', hide);
    return () => outlet.removeEventListener('ionNavDidChange', hide);
  }, [isReplaced]);

  return (
    <IonPage ref={page}>
      <CrashBoundary fallback={<RouteCrashed />}>{children}</CrashBoundary>
    </IonPage>
  );
}
