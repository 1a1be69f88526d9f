import type { ISelectedStore, ITask, ProductItem } from '@mobile/ondra-br-common-components';
import type { ComponentProps, ComponentType } from 'react';
import type { Completion } from '../completion/complete-task';
import type { DetailProps } from '../detail/detail-props';
import type { MissingTasks } from '../lists/missing-tasks';
import type { ListRules } from '../rules/arrange-tasks';
import type { FilterGroup } from '../rules/filter-groups';
import type { ITaskSection } from '../rules/sections';
import type { TaskKindCode } from '../task-kinds';
import type { ProductLookup } from './use-task-product';

export type Buckets = Record<string, { tasks: ITask[] } | undefined>;

/** What the app around the kind offers. */
export interface TaskKindHooks {
  useProfile(): {
    store?: ISelectedStore | null;
    userName: string;
    handleAnalytics(event: string, params?: Record<string, unknown>): void;
  };
  useTasks(): { taskCenter?: Buckets; tasksMissing?: MissingTasks };
}

/** What the list of channels takes. */
export interface ChannelListProps {
  /** The id. */
  store: string;
  ecommerces: ITaskSection[];
  tasksMissing?: MissingTasks;
  setSelectedEcommerce(description: string): void;
  routeToListTasks: string;
  handleAnalytics(event: string): void;
}

/** All in which one kind of task differs from the others. */
export interface TaskKindSettings<Task extends ITask> {
  code: TaskKindCode;
  path: string;
  hooks: TaskKindHooks;
  /** Its tasks; nothing where the lists shall stay as they are. Without it, those of the bucket of its code. */
  source?(buckets: Buckets, pathname: string): ITask[] | undefined;
  /** For a kind that is worked through channel by channel: their list, which comes before the sections. */
  ListEcommerce?: ComponentType<ChannelListProps>;
  /** The common ones when missing. */
  filters?: FilterGroup[];
  /** What a row shows beyond the product. */
  row(task: Task): Partial<ComponentProps<typeof ProductItem>>;
  lookup?: ProductLookup;
  Detail: ComponentType<DetailProps<Task>>;
  completion: Completion<Task>;
  /** A closed task may lead on to the form for a new price, which knows it by this name. */
  priceChange?: 'asv_id' | 'lp_id';
}

/** The same, complete. */
export interface TaskKind<Task extends ITask = ITask> extends TaskKindSettings<Task>, ListRules {
  filters: FilterGroup[];
  title: string;
  defaultOrder: string;
  /** What the analytics' names of all that happens on its screens begin with. */
  events: string;
}
