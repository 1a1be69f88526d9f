import {
  NoRerenderOnWake,
  useAutoRefresh,
  useRouteState,
  useSharedState,
} from '@mobile/feature-kit';
import { useQueries } from '@tanstack/react-query';
import { type ReactNode, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { visionOf } from '../contexts/screen-contexts';
import { UserPerm } from '../records';
import { chosenAt } from '../screen/screen-of';
import type { Place, SalesSettings } from '../settings';
import { salesStorage } from '../storage/sales-storage';
import { acceptEntry, isEntryRecord, restoreEntry } from './entry-record';
import { restoreFilters } from './filters';
import { usePlace } from './place';
import { createSession, type Session } from './session';
import { SalesContext } from './use-sales';

/**
 * Makes the provider of a sales module. It lasts as long as the module is open, and holds what its screens share: the
 * state (filters, the user's scope) and the figures.
 */
export function createSalesProvider<Name extends string>(settings: SalesSettings<Name>) {
  return function SalesProvider({ children }: { children: ReactNode }) {
    const [session] = useState(() => createSession(settings as unknown as SalesSettings));
    const place = usePlace(settings.path);
    useStoredFilters(session, place);
    useEntryRecord(session, place);
    useCommercialMode(session, place);
    useUserLists(session, place);
    const value = useMemo(() => ({ session, place }), [session, place]);
    return (
      <SalesContext value={value}>
        <Figures session={session} place={place} />
        <NoRerenderOnWake>{children}</NoRerenderOnWake>
      </SalesContext>
    );
  };
}

/** Keeps the figures loaded that the present screen wants. Draws nothing. */
function Figures({ session, place }: { session: Session; place: Place }) {
  const { controllers, state, client } = session;
  useSyncExternalStore(state.subscribe, () => controllers.wantedKeys(place));
  useQueries({ queries: controllers.queries(place) }, client);
  useAutoRefresh(() => controllers.renew(place));
  // Only a mounted client asks again when the network is back.
  useEffect(() => {
    client.mount();
    return () => client.unmount();
  }, [client]);
  return null;
}

/** The user's scope, a `UserPerm`; "" until it is known. */
const scopeOf = ({ state }: Session) => state.get().initStateRouter.perm ?? '';

/**
 * Once the stored filters and the user's scope are known, the commercial view begins with regions for those who have
 * only regions, and with banners for everybody else.
 */
function setFirstVision(session: Session): void {
  const { filters } = session.state.get();
  const visionType = visionOf[scopeOf(session) === UserPerm.regional ? 'regional' : 'flag'];
  if (filters.all.visionType === visionType) return;
  session.actions.setFilters({ ...filters, all: { ...filters.all, visionType } });
}

/** Puts the filters of the user's last visit into the state. */
function useStoredFilters(session: Session, { url }: Place): void {
  const context = session.settings.filters.followsStored ? url.context : undefined;
  const hasRead = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again for each context
  useEffect(() => {
    salesStorage.get<unknown[]>('setupFilters').then((stored) => {
      const [record] = Array.isArray(stored) ? stored : [];
      const login = session.settings.login();
      if (record) session.actions.setFilters((present) => restoreFilters(present, record, login));
      // Later the user may have chosen another vision.
      if (!hasRead.current) setFirstVision(session);
      hasRead.current = true;
    });
  }, [session, context]);
}

/**
 * Finds out whose sales the user may see (the entry record). The home screen hands it over. A module that was opened by
 * its address takes the record that the same user's last visit left on the device.
 */
function useEntryRecord(session: Session, { path }: Place): void {
  const handed = useRouteState<unknown>();
  const [atOpening] = useState(handed);
  const scope = useSharedState(session.state).initStateRouter.perm;

  useEffect(() => {
    const { path: start } = session.settings;
    // "Início" leads back to this place in the browser's history.
    if (window.location.pathname === start) session.firstEntry = window.history.state?.idx;
    if (!isEntryRecord(atOpening)) return;
    acceptEntry(atOpening)
      .catch(() => undefined)
      .then(() => session.state.set({ initStateRouter: atOpening }));
  }, [session, atOpening]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: tried again on every path
  useEffect(() => {
    if (scope || isEntryRecord(atOpening)) return;
    restoreEntry(session.settings.login() ?? '').then((entry) => {
      if (entry && !scopeOf(session)) session.state.set({ initStateRouter: entry });
    });
  }, [session, atOpening, scope, path]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another scope begins with another vision
  useEffect(() => setFirstVision(session), [session, scope]);
}

/**
 * Keeps the shared filters in step with the screen: a screen can belong to the commercial view, or not. When the user
 * leaves that view, results by sector end with it.
 */
function useCommercialMode({ state }: Session, place: Place): void {
  useEffect(() => {
    const { filters } = state.get();
    const { all } = filters;
    const { commercialMode, visionType } = chosenAt(place.address, all);
    // They can have been switched on by a user who then left the filter page without applying that view.
    const resultContextBySector = commercialMode && all.resultContextBySector;
    if (
      visionType === all.visionType &&
      commercialMode === all.commercialMode &&
      resultContextBySector === all.resultContextBySector
    )
      return;
    const next = { ...all, commercialMode, visionType, resultContextBySector };
    state.set({ filters: { ...filters, all: next } });
  }, [state, place]);
}

function useUserLists({ actions }: Session, place: Place): void {
  useEffect(() => {
    if (place.path.includes('central-list')) void actions.getCustomLists();
  }, [actions, place.path]);
}
