import { IonPage } from '@ionic/react';
import { type ReactNode, useEffect, useRef } from 'react';
import { matchPath, useLocation } from 'react-router-dom';
import { useHeadingFocus } from '../libs/use-heading-focus';
import { RouteCrashed } from '../pages/RouteCrashed';
import { ErrorBoundary } from './ErrorBoundary';

/** If another page change is to follow, it has begun by then. */
const SETTLE_DELAY_MS = 50;

interface ModulePageProps {
  /** Where the module's addresses begin. Missing for the page that says "not found". */
  path?: string;
  children: ReactNode;
}

/**
 * The page around a module's screens. It is drawn before the module's code is loaded: the outlet, which stacks all
 * pages, would never show a page that comes late.
 */
export function ModulePage({ path = '', children }: ModulePageProps) {
  const page = useRef<HTMLDivElement>(null);
  const { pathname } = useLocation();
  const isOnTop = matchPath({ path, end: path === '/' }, pathname) !== null;
  useHeadingFocus(page, isOnTop, pathname);

  // When somebody taps faster than pages open, the outlet may end up with two pages, and the wrong one on top. So once
  // it has come to rest, each page shows or hides itself by the address.
  useEffect(() => {
    const outlet = page.current?.parentElement;
    if (!path || !outlet) return;
    let settleTimer: ReturnType<typeof setTimeout> | undefined;
    const cancelTimer = () => clearTimeout(settleTimer);
    const settle = () => {
      cancelTimer();
      settleTimer = setTimeout(() => {
        page.current?.classList.toggle('ion-page-hidden', !isOnTop);
        if (isOnTop) page.current?.classList.remove('ion-page-invisible');
      }, SETTLE_DELAY_MS);
    };
    outlet.addEventListener('ionNavWillChange', cancelTimer);
    outlet.addEventListener('ionNavDidChange', settle);
    return () => {
      cancelTimer();
      outlet.removeEventListener('ionNavWillChange', cancelTimer);
      outlet.removeEventListener('ionNavDidChange', settle);
    };
  }, [path, isOnTop]);

  return (
    <IonPage ref={page}>
      <ErrorBoundary fallback={<RouteCrashed />}>{children}</ErrorBoundary>
    </IonPage>
  );
}
