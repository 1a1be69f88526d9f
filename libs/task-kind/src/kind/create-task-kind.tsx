import { createFlow } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import type { ReactNode } from 'react';
import { ChannelPage } from '../pages/ChannelPage';
import { DetailPage } from '../pages/DetailPage';
import { FilterPage } from '../pages/FilterPage';
import { ProductPage } from '../pages/ProductPage';
import { SectionPage } from '../pages/SectionPage';
import { COMMON_FILTERS } from '../rules/filter-groups';
import { TASK_KINDS } from '../task-kinds';
import { KindContext, useTaskKind } from './kind-context';
import type { FullTaskKindSettings, TaskKindSettings } from './task-kind-settings';
import { useCurrentArea } from './use-current-area';
import { type KindState, useKindState } from './use-kind-state';

/**
 * Makes all pages of one kind of task from its settings, around the state that they share.
 */
export function createTaskKind<Task extends ITask>(settings: TaskKindSettings<Task>) {
  const { code, path, secondArea, ListEcommerce, filters = COMMON_FILTERS } = settings;
  const { title, ownTitle = title, defaultOrder } = TASK_KINDS[code];
  const kind: FullTaskKindSettings<Task> = {
    eventPrefix: `TAREF_${code.toUpperCase()}`,
    ...settings,
    title: ownTitle,
    defaultOrder,
    filters,
    hasChannels: ListEcommerce !== undefined,
  };
  // The second area's path begins with the kind's own, so it is compared with the address first.
  const areas = secondArea ? [{ ...kind, ...secondArea }, kind] : [kind];

  function AreaProvider({
    kind,
    children,
  }: {
    kind: FullTaskKindSettings<Task>;
    children: ReactNode;
  }) {
    const state = useKindState(kind);
    // `useTaskKind` gives the state its type again.
    return <KindContext value={state as unknown as KindState}>{children}</KindContext>;
  }

  // The key gives each area a state of its own.
  function Provider({ children }: { children: ReactNode }) {
    const area = useCurrentArea(areas);
    return (
      <AreaProvider key={area.path} kind={area}>
        {children}
      </AreaProvider>
    );
  }

  const pages = {
    ...(ListEcommerce && { '/list/ecommerce': ChannelPage }), // shows `ListEcommerce`
    '/list/sections': SectionPage,
    '/list/products': ProductPage,
    '/filter': FilterPage,
    '/detail': DetailPage,
  };
  const routes = areas.flatMap((area) =>
    Object.entries(pages).map(([page, Page]) => [area.path.slice(path.length) + page, Page]),
  );
  const Flow = createFlow({ path, Provider, routes: Object.fromEntries(routes) });

  // The app itself uses `Flow` alone; the others are for modules from elsewhere with screens of their own.
  return { Flow, Context: KindContext, Provider, useTask: useTaskKind<Task> };
}
