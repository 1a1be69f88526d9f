import { createFlow } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import type { ReactNode } from 'react';
import { ChannelList } from '../pages/ChannelList';
import { DetailPage } from '../pages/DetailPage';
import { FilterPage } from '../pages/FilterPage';
import { ProductList } from '../pages/ProductList';
import { SectionList } from '../pages/SectionList';
import { FILTER_GROUPS } from '../rules/filter-groups';
import { TASK_KINDS } from '../task-kinds';
import { KindContext, useTaskKind } from './kind-context';
import type { TaskKind, TaskKindSettings } from './task-kind-settings';
import { type KindState, useKindState } from './use-kind-state';

const { brand, origin, sector, curve } = FILTER_GROUPS;

/**
 * One kind of task from the card in the task center to the closed task: its lists, its filter page and its detail,
 * around the state that they share.
 */
export function createTaskKind<Task extends ITask>(settings: TaskKindSettings<Task>) {
  const { code, path, hasChannels, moreFilters = [] } = settings;
  const { title, ownTitle = title, defaultOrder } = TASK_KINDS[code];
  const kind: TaskKind<Task> = {
    ...settings,
    title: ownTitle,
    defaultOrder,
    filters: [brand, origin, sector, curve, ...moreFilters],
  };

  function Provider({ children }: { children: ReactNode }) {
    const state = useKindState(kind);
    return <KindContext value={state as unknown as KindState}>{children}</KindContext>;
  }

  const Flow = createFlow({
    path,
    Provider,
    routes: {
      ...(hasChannels && { '/list/ecommerce': ChannelList }),
      '/list/sections': SectionList,
      '/list/products': ProductList,
      '/filter': FilterPage,
      '/detail': DetailPage,
    },
  });

  return { Flow, Provider, useTask: useTaskKind<Task> };
}
