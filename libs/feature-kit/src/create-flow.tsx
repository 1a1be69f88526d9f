import { type ComponentType, Fragment, type ReactNode, useMemo, useState } from 'react';
import {
  type Location,
  UNSAFE_LocationContext as LocationContext,
  matchPath,
  NavigationType,
  Route,
  UNSAFE_RouteContext as RouteContext,
  Routes,
  useLocation,
} from 'react-router-dom';
import { useBackButton, VisibilityContext } from './back-button';
import { useGoBack } from './navigation';
import { useRerenderOnWake } from './wake-provider';

interface FlowSettings {
  path: string;
  /** Sub-path, such as "/list/sections", to the screen that it opens. */
  routes: Record<string, ComponentType>;
  /** Holds the module's state while one of its pages is in the page stack. */
  Provider?: ComponentType<{ children: ReactNode }>;
  /** Where the back button leads. Without it, one step back. */
  useOnBack?: () => () => void;
}

/**
 * Makes a module's routes read the whole address. Otherwise they read only the part that the shell's outlet has left to
 * them. While a quick user leaves a page that still opens, that part is wrong, and nothing would be rendered.
 */
const WHOLE_PATHS = { outlet: null, matches: [], isDataRoute: false };

/** A screen is rendered again on the next morning: it may say how old something is, or what ends today. */
function Screen({ Page }: { Page: ComponentType }) {
  useRerenderOnWake();
  return <Page />;
}

/**
 * The component that a module puts into its page in the shell's outlet: the module's provider, and in it the screen for
 * the present address.
 */
export function createFlow({
  path,
  routes,
  Provider = Fragment,
  useOnBack = useGoBack,
}: FlowSettings) {
  const screens = Object.entries(routes).map(([subPath, Page]) => (
    <Route key={subPath} path={path + subPath} element={<Screen Page={Page} />} />
  ));

  return function Flow() {
    const { location, visit, onTop } = useModuleLocation(path);
    useBackButton(useOnBack(), onTop);
    // The router tells every page about each step anywhere in the app. This page is only rendered again for steps
    // within its own module.
    const page = useMemo(
      () => (
        <Provider>
          {/* The context wants some `navigationType`. No page reads it. */}
          <LocationContext value={{ location, navigationType: NavigationType.Pop }}>
            <RouteContext value={WHOLE_PATHS}>
              <Routes key={visit}>
                {screens}
                <Route path="*" element={null} />
              </Routes>
            </RouteContext>
          </LocationContext>
        </Provider>
      ),
      [location, visit],
    );
    return <VisibilityContext value={onTop}>{page}</VisibilityContext>;
  };
}

/**
 * The address that the module shows. While another module lies on top, the module keeps the page on which it was left,
 * with all that was typed there. The user may come back to the same history entry: then the page is as it was. Any
 * other entry is a new `visit`, whose page is built again.
 */
function useModuleLocation(path: string) {
  const now = useLocation();
  const onTop = matchPath({ path, end: path === '/' }, now.pathname) !== null;
  const [shown, setShown] = useState<{ location: Location; visit: number; onTop: boolean }>({
    location: now,
    visit: 0,
    onTop,
  });
  if (!onTop && shown.onTop) setShown({ ...shown, onTop });
  if (onTop && (now !== shown.location || !shown.onTop)) {
    const isNewVisit = !shown.onTop && now.key !== shown.location.key;
    setShown({ location: now, visit: shown.visit + (isNewVisit ? 1 : 0), onTop });
  }
  return shown;
}
