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
import type { TaskKind, TaskKindSettings } from './task-kind-settings';
import { type KindState, useKindState } from './use-kind-state';

/**
 * One kind of task from the card in the task center to the closed task: its lists, its filter page and its detail,
 * around the state that they share.
 */
export function createTaskKind<Task extends ITask>(settings: TaskKindSettings<Task>) {
  const { code, path, ListEcommerce, filters = COMMON_FILTERS } = settings;
  const { title, ownTitle = title, defaultOrder } = TASK_KINDS[code];
  const kind: TaskKind<Task> = {
    ...settings,
    title: ownTitle,
    defaultOrder,
    events: `TAREF_${code.toUpperCase()}`,
    filters,
    hasChannels: ListEcommerce !== undefined,
  };

  function Provider({ children }: { children: ReactNode }) {
    const state = useKindState(kind);
    return <KindContext value={state as unknown as KindState}>{children}</KindContext>;
  }

  const Flow = createFlow({
    path,
    Provider,
    routes: {
      ...(ListEcommerce && { '/list/ecommerce': ChannelPage }),
      '/list/sections': SectionPage,
      '/list/products': ProductPage,
      '/filter': FilterPage,
      '/detail': DetailPage,
    },
  });

  return { Flow, Context: KindContext, Provider, useTask: useTaskKind<Task> };
}
