import type {
  IStore,
  ITask,
  ITaskCustomData,
  TaskProduct,
} from '@mobile/ondra-br-common-components';
import type { FollowUpKind } from '../follow-ups/raise-task';
import type { FoundProduct } from '../kind/use-task-product';

/** What a new task tells of its product. A task for a label also tells the price to print. */
export interface FollowUpSubject {
  product: TaskProduct;
  data?: ITaskCustomData['ee'];
}

/** A new task that follows from the answer to a task. In all functions here, `record` is the task with that answer. */
export interface FollowUp<Task extends ITask = ITask> {
  kind: FollowUpKind;
  /** The code that the new task shows as its origin. */
  origin: string;
  /** Whether the answer asks for it. */
  when(record: Task, store?: IStore): boolean | undefined;
  /** Whether the user hears that the product has an open task of that kind already. */
  ifAlreadyOpen: 'warn' | 'silent';
  /**
   * What happens if it can't be raised. With `tell` and `ignore` the answered task is closed all the same, and the user
   * hears of the failure or doesn't.
   */
  onFail: 'keep task open' | 'ignore' | 'tell';
  /** What the new task tells, for a kind that knows more of the product than others. */
  describe?(record: Task, found: FoundProduct): FollowUpSubject;
}

/** How a kind's tasks are closed. */
export interface Completion<Task extends ITask = ITask> {
  /** Raised before the task is closed, which stays open if one with `keep task open` fails. */
  raiseBefore?: FollowUp<Task>[];
  /** Raised once the task is closed. */
  raiseAfter?: (FollowUp<Task> & { onFail: 'ignore' | 'tell' })[];
  /** What the kind writes into a closed task, over what all kinds do. */
  closingFields?(now: Date): Partial<Task>;
  /**
   * What the user reads after a success.
   * @param created the follow-ups that are new
   * @param note the ERP's message, if a part of the answer went there before the task was closed
   */
  successText(record: Task, created: Set<FollowUpKind>, note?: string): string;
  /** What the user reads if a follow-up or the task's own end fails, where a kind has words of its own. */
  failureTexts?: Partial<Record<FollowUpKind | 'complete', string>>;
  /** The name of a second event for the analytics, beside the one that every kind logs. */
  extraAnalyticsEvent?(record: Task): string | undefined;
  /** Whether the answer was given by a scan. The scanner is still open then, and shows an overlay of its own. */
  isScanned?(record: Task): boolean;
}
