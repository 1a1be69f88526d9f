import { createSharedState, useNavigation, useSharedState } from '@mobile/feature-kit';
import { createContext, useCallback, useContext, useRef, useSyncExternalStore } from 'react';
import { contextKeys, type DataKey, isContextKey } from '../contexts/screen-contexts';
import type { ISalesController } from '../records';
import { resolveScreen } from '../screen/sales-screen';
import type { ModuleLocation } from '../settings';
import { formatBreadCrumbs } from './bread-crumbs';
import type { SalesValues } from './sales-state';
import type { Session } from './session';

/**
 * `useSales` gives a component everything that the sales screens share, in one record. Much of that changes often, so
 * the component is rendered again only when a member that it has read changes:
 * - the state's members follow through `useSharedState`;
 * - the figures follow through `useFigures`: its getters note what the component has read, and `version` counts up once
 *   one of these has changed.
 */

export interface SalesContextValue {
  session: Session;
  location: ModuleLocation;
}

export const SalesContext = createContext<SalesContextValue | undefined>(undefined);

const NO_STATE = createSharedState({} as SalesValues);
const DATA_KEYS: DataKey[] = [...contextKeys, 'storesByModal'];

export type CurrentSales = Readonly<Record<DataKey, ISalesController>>;

/** The figures by the names of their data sets, for other apps. */
type FetchGroup = Readonly<Record<string, ISalesController>> & {
  readonly mutateAll: () => Promise<void>;
};

/** The figures, by `DataKey` (`currentSales`) and by the name of their data set (`fetchGroup`). */
function useFigures(value: SalesContextValue | undefined) {
  const reader = useRef<ReturnType<typeof createReader>>(undefined);
  reader.current ??= createReader();
  const { version, figures, setSource } = reader.current;
  setSource(value);
  const subscribe = useCallback(
    (listener: () => void) => {
      if (!value) return () => {};
      const unsubscribers = [
        value.session.state.subscribe(listener),
        value.session.client.getQueryCache().subscribe(listener),
      ];
      return () => {
        for (const unsubscribe of unsubscribers) unsubscribe();
      };
    },
    [value],
  );
  useSyncExternalStore(subscribe, version);
  return figures;
}

/** Reads the figures for one component, and counts up whenever one of those changes. */
function createReader() {
  let value: SalesContextValue | undefined;
  let count = 0;
  /** What the component has read, and what it got (`was`). */
  const seen = new Map<string, { read(): ISalesController; was: ISalesController }>();

  // Outside of a sales module, `useSales` gives no figures to read.
  const byName = (name: string | undefined) => {
    const { session, location } = value as SalesContextValue;
    return session.controllers.controllerOf(name, location);
  };
  /** The user's scope and the address decide which data set has the rows. */
  const byDataKey = (dataKey: DataKey) => {
    const { session, location } = value as SalesContextValue;
    return byName(session.controllers.dataSetNameOf(dataKey, location));
  };
  /** Reads figures, and notes under `id` that the component has read them. */
  const getter = (id: string, read: () => ISalesController) => ({
    enumerable: true,
    get() {
      const was = read();
      seen.set(id, { read, was });
      return was;
    },
  });

  async function mutateAll() {
    if (value) await value.session.controllers.mutateAll(value.location);
  }

  const currentSales = Object.defineProperties(
    {},
    Object.fromEntries(DATA_KEYS.map((key) => [key, getter(key, () => byDataKey(key))])),
  ) as CurrentSales;
  const fetchGroup = new Proxy({} as FetchGroup, {
    get: (_, name: string) =>
      name === 'mutateAll' ? mutateAll : getter(`group ${name}`, () => byName(name)).get(),
  });

  return {
    figures: { currentSales, fetchGroup },
    /** Whose figures are read from now on. */
    setSource(next: SalesContextValue | undefined) {
      value = next;
    },
    version() {
      if (!value) return count;
      let hasChanged = false;
      for (const entry of seen.values()) {
        const latest = entry.read();
        if (latest === entry.was) continue;
        entry.was = latest;
        hasChanged = true;
      }
      if (hasChanged) count++;
      return count;
    },
  };
}

type SharedSales = SalesValues &
  Session['actions'] &
  ModuleLocation & {
    currentSales: CurrentSales;
    fetchGroup: FetchGroup;
    history: ReturnType<typeof useNavigation>;
    seeByOptions: ReturnType<Session['periodOptionsFor']>;
    getCurrentBreadCrumbs(ctx?: string): string;
  };

/** Outside of a sales module it is empty. */
export function useSales(): SharedSales {
  const value = useContext(SalesContext);
  const values = useSharedState(value?.session.state ?? NO_STATE);
  const { currentSales, fetchGroup } = useFigures(value);
  const history = useNavigation();
  if (!value) return {} as SharedSales;
  const { session, location } = value;
  // Not a copy of `values`, which would read every member, and so follow it.
  const shared = Object.create(values, {
    // Worked out when read, so that only its readers follow what it is made of.
    seeByOptions: {
      get: () => session.periodOptionsFor(values.comparation),
    },
  });
  return Object.assign(shared, session.actions, location, {
    currentSales,
    fetchGroup,
    history,
    getCurrentBreadCrumbs: (ctx = location.address.ctx) => {
      if (!isContextKey(ctx)) return '';
      const { breadCrumbLevels } = resolveScreen(
        { ...location.address, ctx },
        values.filters.all,
        values.initStateRouter.perm,
      );
      return formatBreadCrumbs(values.breadCrumbs, breadCrumbLevels, location.ids);
    },
  });
}

/** For the hooks of this library. */
export function useSession(): SalesContextValue {
  const value = useContext(SalesContext);
  if (!value) throw new Error('There is no sales module around');
  return value;
}
