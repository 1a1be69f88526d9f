import { IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { useHasPainted } from '@mobile/feature-kit';
import { Route, useLocation } from 'react-router-dom';
import { ModulePage } from './components/ModulePage';
import { animationBuilder } from './libs/page-transition';
import { useCorrectModuleAfterBack } from './libs/use-correct-module-after-back';
import { modules } from './modules';
import { NotFoundPage } from './pages/NotFoundPage';

// The router asks for a decision about its next version, and complains in the console without one.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

/** Modules with a single page. Addresses below theirs lead to none. */
const SINGLE_PAGES = ['/', '/receive-protocol'];

const routes = modules.map(({ defaultPath, Flow }) => ({
  defaultPath,
  route: (
    <Route
      key={defaultPath}
      path={SINGLE_PAGES.includes(defaultPath) ? defaultPath : `${defaultPath}/*`}
      element={
        <ModulePage path={defaultPath}>
          <Flow />
        </ModulePage>
      }
    />
  ),
}));

/** Whether an address may need the module with this `defaultPath`. The home's, "/", begins them all. */
const leadsTo = (path: string, defaultPath: string) =>
  defaultPath === '/' || `${path}/`.startsWith(`${defaultPath}/`);

const moduleOf = (path: string) =>
  modules.find(({ defaultPath }) => defaultPath !== '/' && leadsTo(path, defaultPath));

/**
 * The outlet, which stacks the pages, tries every route that it is given, and that takes time. So until the first
 * screen is drawn, it only gets the routes that may lead to the address.
 */
function Pages() {
  const { pathname } = useLocation();
  const isDrawn = useHasPainted();
  useCorrectModuleAfterBack(moduleOf);
  const outletRoutes = isDrawn
    ? routes
    : routes.filter(({ defaultPath }) => leadsTo(pathname, defaultPath));
  return (
    <IonRouterOutlet animation={animationBuilder}>
      {outletRoutes.map(({ route }) => route)}
      <Route
        path="*"
        element={
          <ModulePage>
            <NotFoundPage />
          </ModulePage>
        }
      />
    </IonRouterOutlet>
  );
}

export function Router() {
  return (
    <IonReactRouter future={future}>
      <Pages />
    </IonReactRouter>
  );
}
