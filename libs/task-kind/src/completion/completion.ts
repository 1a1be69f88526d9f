import type {
  IStore,
  ITask,
  ITaskCustomData,
  TaskProduct,
} from '@mobile/ondra-br-common-components';
import type { FollowUpKind } from '../follow-ups/raise-task';
import type { FoundProduct } from '../kind/use-task-product';

/** What a new task says of its product, and the price that a label shall show. */
export interface FollowUpSubject {
  product: TaskProduct;
  data?: ITaskCustomData['ee'];
}

/** A task that the answer to this one raises. */
export interface FollowUp<Task extends ITask = ITask> {
  kind: FollowUpKind;
  /** What it says it comes from. */
  origin: string;
  when(record: Task, store?: IStore): boolean | undefined;
  /** The product has an open task of that kind already. */
  on409: 'warn' | 'silent';
  /** Stops before the task is closed; or the task stays closed, and the user hears of it or not. */
  onFail: 'stop' | 'ignore' | 'tell';
  /** For a kind that knows more of the product than others. */
  about?(record: Task, found: FoundProduct): FollowUpSubject;
}

/** How a kind's tasks are closed. */
export interface Completion<Task extends ITask = ITask> {
  before?: FollowUp<Task>[];
  after?: FollowUp<Task>[];
  /** What the kind writes into a closed task, over what all kinds do. */
  closing?(now: Date): Partial<Task>;
  /**
   * Tells of the success; `created` has the follow-ups that are new, `note` is what the user's answer has led to
   * before.
   */
  ok(record: Task, created: Set<FollowUpKind>, note?: string): string;
  /** Tells what kept the task open, where a kind has words of its own. */
  failed?: Partial<Record<FollowUpKind | 'complete', string>>;
  /** Something else that the analytics count when the task is closed. */
  event?(record: Task): string | undefined;
  /** The scanner is still open, with an overlay of its own. */
  isScanned?(record: Task): boolean;
}
