import type {
  IStore,
  ITask,
  ITaskCustomData,
  TaskProduct,
} from '@mobile/ondra-br-common-components';
import type { FollowUpKind } from '../follow-ups/raise-task';
import type { FoundProduct } from '../kind/use-task-product';

/** What a new task tells of its product; for a label, also the price to print. */
export interface FollowUpSubject {
  product: TaskProduct;
  data?: ITaskCustomData['ee'];
}

/** A new task that follows from the answer to another. `record` is always the task with that answer. */
export interface FollowUp<Task extends ITask = ITask> {
  kind: FollowUpKind;
  /** The code that the new task shows as its origin. */
  origin: string;
  /** Whether the answer asks for it. */
  when(record: Task, store?: IStore): boolean | undefined;
  /** Whether the user hears that the product has an open task of that kind already. */
  ifAlreadyOpen: 'warn' | 'silent';
  /**
   * If it can't be raised, `tell` and `ignore` close the answered task all the same, and the user hears of the failure
   * or doesn't.
   */
  onFail: 'keep task open' | 'ignore' | 'tell';
  /** What the new task tells, for a kind that knows more of the product than others. */
  describe?(record: Task, found: FoundProduct): FollowUpSubject;
}

/** How a kind's tasks are closed. */
export interface Completion<Task extends ITask = ITask> {
  /** Raised before the task is closed, which stays open if one with `keep task open` fails. */
  raiseBefore?: FollowUp<Task>[];
  raiseAfter?: (FollowUp<Task> & { onFail: 'ignore' | 'tell' })[];
  /** What the kind writes into a closed task, over what all kinds do. */
  closingFields?(now: Date): Partial<Task>;
  /**
   * What the user reads after a success.
   * @param created the follow-ups that are new
   * @param note the ERP's message, if a part of the answer went there first
   */
  successText(record: Task, created: Set<FollowUpKind>, note?: string): string;
  /** Texts for a follow-up or an end of the task that fails, where a kind has its own. */
  failureTexts?: Partial<Record<FollowUpKind | 'complete', string>>;
  /** A second event for the analytics, beside the one that every kind logs. */
  extraAnalyticsEvent?(record: Task): string | undefined;
  /** Whether the answer was given by a scan: then the scanner shows that it is being sent. */
  isScanned?(record: Task): boolean;
}
