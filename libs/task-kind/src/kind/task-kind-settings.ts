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

/**
 * The user's profile and the open tasks. They are passed in, since the task centre, which has the tasks, imports this
 * library.
 */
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
  /** The address of the list that a chosen channel leads to. */
  routeToListTasks: string;
  handleAnalytics(event: string): void;
}

/** Where in the app the kind's pages stand. */
interface KindArea {
  path: string;
  /**
   * Where the pages get the user and the tasks from. They list the tasks in the bucket of the kind's own code; while
   * that bucket is missing, the lists stay as they are.
   */
  hooks: TaskKindHooks;
  /** The text below the title of the kind's lists. */
  subtitle?: string;
}

/** A task that was just opened. */
export interface OpenedTask<Task extends ITask> {
  /** The task as it is from now on, with a note that it was looked at. */
  task: Task;
  /** The call that tells the service that the user has opened the task. Never rejects. */
  reported?: Promise<unknown>;
}

/** All that makes one kind of task differ from the others. */
export interface TaskKindSettings<Task extends ITask> extends KindArea {
  code: ITask['type'];
  /** The same pages a second time, below the kind's own path, with other tasks. */
  secondArea?: KindArea;
  /** What the names of the kind's events in the analytics begin with. If missing, `TAREF_` and the kind's code. */
  eventPrefix?: string;
  /**
   * The list of online channels, for a kind that is worked through channel by channel. It comes before the sections.
   */
  ListEcommerce?: ComponentType<ChannelListProps>;
  /** `COMMON_FILTERS` if missing. */
  filters?: FilterGroup[];
  /** What a row shows beyond the product. Its sales curve stands there, too, unless `WITHOUT_CURVE` takes it away. */
  rowProps(task: Task): Partial<ComponentProps<typeof ProductItem>>;
  /** Called when a list opens a task, for a kind that notes which of its tasks were looked at. */
  onOpen?(task: Task): OpenedTask<Task>;
  /** What the kind's screens need to know of a task's product beyond its usual record: `{}` for nothing more. */
  productLookup: ProductLookup;
  Detail: ComponentType<DetailProps<Task>>;
  /** How a task is closed, and which new tasks follow from the answer. */
  completion: Completion<Task>;
  /**
   * For a kind whose closed tasks may lead on to the form for a new price: the name under which that form takes the
   * task's id.
   */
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
