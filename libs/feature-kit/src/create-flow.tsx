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
import { IsOnTop, useBack } from './back-button';
import { useGoBack } from './navigation';
import { useWaking } from './waking';

interface FlowSettings {
  path: string;
  /** Sub-path, such as "/list/sections", to the screen that it opens. */
  routes: Record<string, ComponentType>;
  /** Holds the module's state while one of its pages is in the page stack. */
  Provider?: ComponentType<{ children: ReactNode }>;
  /** In place of one step back. */
  useOnBack?: () => () => void;
}

/**
 * The outlet's word on which part of the address its page stands for is wrong while a quick user leaves the page that
 * is still opening, and the routes inside would refuse to be drawn.
 */
const WHOLE_PATHS = { outlet: null, matches: [], isDataRoute: false };

/** A screen tells of the day: how old something is, and what ends today. On the next morning it is drawn anew. */
function Screen({ of: Page }: { of: ComponentType }) {
  useWaking();
  return <Page />;
}

/** What a module puts into its page in the shell's outlet: its provider around a switch of sub-routes. */
export function createFlow({
  path,
  routes,
  Provider = Fragment,
  useOnBack = useGoBack,
}: FlowSettings) {
  const screens = Object.entries(routes).map(([subPath, Page]) => (
    <Route key={subPath} path={path + subPath} element={<Screen of={Page} />} />
  ));

  return function Flow() {
    const { location, visit, onTop } = useOwnLocation(path);
    useBack(useOnBack(), onTop);
    // The router tells every page of each step anywhere in the app: this one is drawn anew for its own alone.
    const page = useMemo(
      () => (
        <Provider>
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
    return <IsOnTop value={onTop}>{page}</IsOnTop>;
  };
}

/**
 * While another module lies on top, this one keeps drawing the page it was left on, with all that was typed there.
 * Coming back to that very entry finds it as it was; any other entry is a new visit, whose page is built anew.
 */
function useOwnLocation(path: string) {
  const now = useLocation();
  const onTop = matchPath({ path, end: path === '/' }, now.pathname) !== null;
  const [own, setOwn] = useState<{ location: Location; visit: number; onTop: boolean }>({
    location: now,
    visit: 0,
    onTop,
  });
  if (!onTop && own.onTop) setOwn({ ...own, onTop });
  if (onTop && (now !== own.location || !own.onTop)) {
    const isNewVisit = !own.onTop && now.key !== own.location.key;
    setOwn({ location: now, visit: own.visit + (isNewVisit ? 1 : 0), onTop });
  }
  return own;
}
