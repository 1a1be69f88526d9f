import { IonPage } from '@ionic/react';
import { type ReactNode, useEffect, useRef } from 'react';
import { matchPath, useLocation } from 'react-router-dom';
import { useHeadingFocus } from '../libs/use-heading-focus';
import { RouteCrashed } from '../pages/RouteCrashed';
import { CrashBoundary } from './CrashBoundary';

/** The next page change, if there is one, begins sooner. */
const SETTLING = 50;

interface ModulePageProps {
  /** Where the module's addresses begin; those of no module need none. */
  path?: string;
  children: ReactNode;
}

/**
 * A page of the outlet. It is there before the module's code is: the outlet leaves pages that come late invisible.
 */
export function ModulePage({ path = '', children }: ModulePageProps) {
  const page = useRef<HTMLDivElement>(null);
  const { pathname } = useLocation();
  const isOnTop = matchPath({ path, end: path === '/' }, pathname) !== null;
  useHeadingFocus(page, isOnTop, pathname);

  // Whoever taps faster than pages open can leave the outlet with two of them, the wrong one on top. Once it has come
  // to rest, the page that the address names is shown, and no other.
  useEffect(() => {
    const outlet = page.current?.parentElement;
    if (!path || !outlet) return;
    let atRest: ReturnType<typeof setTimeout> | undefined;
    const wait = () => clearTimeout(atRest);
    const settle = () => {
      wait();
      atRest = setTimeout(() => {
        page.current?.classList.toggle('ion-page-hidden', !isOnTop);
        if (isOnTop) page.current?.classList.remove('ion-page-invisible');
      }, SETTLING);
    };
    outlet.addEventListener('ionNavWillChange', wait);
    outlet.addEventListener('ionNavDidChange', settle);
    return () => {
      wait();
      outlet.removeEventListener('ionNavWillChange', wait);
      outlet.removeEventListener('ionNavDidChange', settle);
    };
  }, [path, isOnTop]);

  return (
    <IonPage ref={page}>
      <CrashBoundary fallback={<RouteCrashed />}>{children}</CrashBoundary>
    </IonPage>
  );
}
