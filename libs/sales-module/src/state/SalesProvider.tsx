import {
  NoRerenderOnWake,
  useAutoRefresh,
  useInitialRouteState,
  useSharedState,
} from '@mobile/feature-kit';
import { historyIndex } from '@mobile/platform';
import { useQueries } from '@tanstack/react-query';
import { type ReactNode, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { visionTypeByOrgLevel } from '../contexts/screen-contexts';
import { UserPerm } from '../records';
import { latestChoice } from '../screen/address';
import { applicableFiltersAt } from '../screen/sales-screen';
import type { ModuleLocation, SalesSettings } from '../settings';
import { salesStorage } from '../storage/sales-storage';
import { restoreFilters } from './filters';
import { createSession, type Session } from './session';
import { useModuleLocation } from './use-module-location';
import { SalesContext } from './use-sales';
import { isUserAccess, restoreUserAccess, saveUserAccess } from './user-access';

/** Holds what the module's screens share: the state and the figures. */
export function createSalesProvider(settings: SalesSettings) {
  return function SalesProvider({ children }: { children: ReactNode }) {
    const [session] = useState(() => createSession(settings));
    const location = useModuleLocation(settings.path);
    useStoredFilters(session, location);
    useUserAccess(session, location);
    useApplicableFiltersSync(session, location);
    useUserLists(session, location);
    useHistoryOfChoices(session, location);
    const value = useMemo(() => ({ session, location }), [session, location]);
    return (
      <SalesContext value={value}>
        <Figures session={session} location={location} />
        {/* After waking, the screens change with the newer figures, and not before. */}
        <NoRerenderOnWake>{children}</NoRerenderOnWake>
      </SalesContext>
    );
  };
}

/** Keeps the figures loaded that the present screen needs. */
function Figures({ session, location }: { session: Session; location: ModuleLocation }) {
  const { controllers, state, client } = session;
  // Renders again when a filter or the user's access makes other figures necessary.
  useSyncExternalStore(state.subscribe, () => controllers.neededKeys(location));
  useQueries({ queries: controllers.queries(location) }, client);
  useAutoRefresh(() => controllers.refresh(location));
  // Only a mounted client refetches when the network is back.
  useEffect(() => {
    client.mount();
    return () => client.unmount();
  }, [client]);
  return null;
}

/** The user's scope, a `UserPerm`; "" until it is known. */
const scopeOf = ({ state }: Session) => state.get().initStateRouter.perm ?? '';

/**
 * Begins "Tipo de Visão" anew, once the stored filters and the user's scope are known: with regions for regional
 * managers, and with banners for all others, also store managers.
 */
function initVisionType(session: Session): void {
  const { filters } = session.state.get();
  const visionType =
    visionTypeByOrgLevel[scopeOf(session) === UserPerm.regional ? 'regional' : 'flag'];
  if (filters.all.visionType === visionType) return;
  session.actions.setFilters({ ...filters, all: { ...filters.all, visionType } });
}

/** Puts the filters of the user's last visit into the state: once, or in some modules again for each context. */
function useStoredFilters(session: Session, { url }: ModuleLocation): void {
  const context = session.settings.filters.readsStoredFiltersPerContext ? url.context : undefined;
  const hasRead = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again for each context
  useEffect(() => {
    salesStorage.get<unknown[]>('setupFilters').then((stored) => {
      // The one entry of the stored list.
      const [record] = Array.isArray(stored) ? stored : [];
      const login = session.settings.getLogin();
      if (record) session.actions.setFilters((present) => restoreFilters(present, record, login));
      // Later the user may have chosen another "Tipo de Visão".
      if (!hasRead.current) initVisionType(session);
      hasRead.current = true;
    });
  }, [session, context]);
}

/**
 * The home screen passes on whose sales the user may see, as the route's state. A module opened by its address takes
 * what the same user's last visit left on the device.
 */
function useUserAccess(session: Session, { path }: ModuleLocation): void {
  // From the module's first page: the next ones have route states of their own.
  const access = useInitialRouteState<unknown>();
  const scope = useSharedState(session.state).initStateRouter.perm;

  useEffect(() => {
    const { path: start } = session.settings;
    // "Início" leads back to this position in the browser's history.
    if (window.location.pathname === start) session.homeHistoryIndex = historyIndex();
    if (!isUserAccess(access)) return;
    // First, since it removes another user's choices.
    saveUserAccess(access)
      // Where nothing can be stored, this visit works all the same.
      .catch(() => undefined)
      .then(() => session.state.set({ initStateRouter: access }));
  }, [session, access]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: tried again on every path
  useEffect(() => {
    if (scope || isUserAccess(access)) return;
    restoreUserAccess(session.settings.getLogin() ?? '').then((restored) => {
      if (restored && !scopeOf(session)) session.state.set({ initStateRouter: restored });
    });
  }, [session, access, scope, path]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another scope begins with another "Tipo de Visão"
  useEffect(() => initVisionType(session), [session, scope]);
}

/**
 * Keeps the common filters in step with the screen, which can belong to the commercial mode or not. When the user
 * leaves that mode, its results by sector (`resultContextBySector`) end.
 */
function useApplicableFiltersSync({ state, actions }: Session, location: ModuleLocation): void {
  useEffect(() => {
    const { filters } = state.get();
    const { all } = filters;
    const { commercialMode, visionType } = applicableFiltersAt(location.address, all);
    // Results by sector can have been switched on by a user who then left the filter page without applying that mode.
    const resultContextBySector = commercialMode && all.resultContextBySector;
    if (
      visionType === all.visionType &&
      commercialMode === all.commercialMode &&
      resultContextBySector === all.resultContextBySector
    )
      return;
    const next = { ...all, commercialMode, visionType, resultContextBySector };
    actions.setFilters({ ...filters, all: next });
  }, [state, actions, location]);
}

function useUserLists({ actions }: Session, location: ModuleLocation): void {
  useEffect(() => {
    if (location.path.includes('central-list')) void actions.getCustomLists();
  }, [actions, location.path]);
}

/** For other apps: this app's screens go by their address. */
function useHistoryOfChoices({ actions }: Session, { address }: ModuleLocation): void {
  useEffect(() => {
    const choice = latestChoice(address);
    if (choice) void actions.saveAllCtx(choice);
    void actions.fetchAllHistoryContext();
  }, [actions, address]);
}
