import type { TaskStep } from '@mobile/ondra-br-common-components';
import type { JudgedTask } from './find-state';
import { wasReturned } from './was-returned';

/** The back office's alerts about negative stock have the origin `RIN`. */
const isAboutNegativeStock = ({ origin }: JudgedTask) => origin === 'RIN';

/** Somebody looks at what was counted. */
const REVIEW_STEPS: (TaskStep | undefined)[] = ['TO_PREVENTION', 'TO_MANAGER_APPROVAL'];

/** A product is counted anew at most once, and never for an alert of the back office. */
export const canRequestRecount = (task: JudgedTask): boolean =>
  REVIEW_STEPS.includes(task.internal_status) && !isAboutNegativeStock(task) && !wasReturned(task);

/**
 * A task that waits for the manager's decision may be sent to the checker if it is an alert of the back office, if
 * nobody has begun it, or if it was returned.
 */
export const canRestart = (task: JudgedTask): boolean =>
  task.internal_status === 'AWAIT_DECISION' &&
  (isAboutNegativeStock(task) || !task.history?.length || wasReturned(task));
