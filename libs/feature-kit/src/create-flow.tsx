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
 * Has the routes read the whole address, not only the part that the shell's outlet leaves to them: that part is wrong
 * while a quick user leaves a page that still opens, and nothing would be rendered.
 */
const WHOLE_PATHS = { outlet: null, matches: [], isDataRoute: false };

/** A screen is rendered again on the next morning: it may say how old something is, or what ends today. */
function Screen({ Page }: { Page: ComponentType }) {
  useRerenderOnWake();
  return <Page />;
}

/** What a module shows in the shell's outlet: its provider, and in it the screen for the present address. */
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
    // The router tells every page about each step in the app. This page is rendered again only for steps within its
    // module.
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
 * The address that the module shows. While another module lies on top, this one keeps the page on which it was left,
 * with all that was typed there. Coming back to the same history entry shows that page. Any other entry is a new
 * `visit`, whose page is built again.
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
