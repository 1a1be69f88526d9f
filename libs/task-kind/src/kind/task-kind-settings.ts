import type { ISelectedStore, ITask, ProductItem } from '@mobile/ondra-br-common-components';
import type { ComponentProps, ComponentType } from 'react';
import type { Completion } from '../completion/completion';
import type { DetailProps } from '../detail/detail-props';
import type { MissingTasks } from '../lists/missing-tasks';
import type { ListRules } from '../rules/arrange-tasks';
import type { FilterGroup } from '../rules/filter-groups';
import type { ITaskSection } from '../rules/sections';
import type { OrderKey } from '../task-kinds';
import type { ProductLookup } from './use-task-product';

/** The open tasks, by the code of their kind. */
type Buckets = Record<string, { tasks: ITask[] } | undefined>;

/** The user's profile and the open tasks, passed in since the task centre imports this library. */
export interface TaskKindHooks {
  useProfile(): {
    store?: ISelectedStore | null;
    userName: string;
    handleAnalytics(event: string, params?: Record<string, unknown>): void;
  };
  useTasks(): { taskCenter?: Buckets; tasksMissing?: MissingTasks };
}

export interface ChannelListProps {
  /** The store's id. */
  store: string;
  /** The channels. */
  ecommerces: ITaskSection[];
  tasksMissing?: MissingTasks;
  setSelectedEcommerce(description: string): void;
  routeToListTasks: string;
  handleAnalytics(event: string): void;
}

/** Where in the app the kind's pages stand. */
interface KindArea {
  /** The whole address, such as "/task/lp". */
  path: string;
  /** The pages list the tasks in the bucket of the kind's own code; while it is missing, the lists stay as they are. */
  hooks: TaskKindHooks;
  /** Below the title of the kind's lists. */
  subtitle?: string;
}

export interface OpenedTask<Task extends ITask> {
  /** With a note that it was looked at. */
  task: Task;
  /** Tells the service that the user has opened the task. Never rejects. */
  reported?: Promise<unknown>;
}

/** All that makes one kind of task differ from the others. */
export interface TaskKindSettings<Task extends ITask> extends KindArea {
  code: ITask['type'];
  /** The same pages a second time, below the kind's own path, with other tasks. */
  secondArea?: KindArea;
  /** What the names of the kind's analytics events begin with; `TAREF_` and the kind's code if missing. */
  eventPrefix?: string;
  /** The online channels, listed before the sections, for a kind that is worked through channel by channel. */
  ListEcommerce?: ComponentType<ChannelListProps>;
  /** `COMMON_FILTERS` if missing. */
  filters?: FilterGroup[];
  /** What a row shows beyond the product and its sales curve, which `...WITHOUT_CURVE` in here hides. */
  rowProps(task: Task): Partial<ComponentProps<typeof ProductItem>>;
  /** For a kind that notes which of its tasks were looked at. */
  onOpen?(task: Task): OpenedTask<Task>;
  /** What the screens need beyond the product's usual record; `{}` for nothing more. */
  productLookup: ProductLookup;
  Detail: ComponentType<DetailProps<Task>>;
  completion: Completion<Task>;
  /** For a kind whose closed tasks may lead on to the form for a new price: that form's name for the task's id. */
  taskIdFieldOfPriceForm?: 'asv_id' | 'lp_id';
}

/** The settings with what a kind may leave out, its title and order from `task-kinds.ts`, and the rules of its lists. */
export interface FullTaskKindSettings<Task extends ITask = ITask>
  extends TaskKindSettings<Task>,
    ListRules {
  filters: FilterGroup[];
  title: string;
  defaultOrder: OrderKey;
  eventPrefix: string;
}
