import type { IStateTag } from '@mobile/ondra-br-common-components';
import { findState, type JudgedTask } from './find-state';
import { findStep } from './find-step';

/** What has become of a task and, while it is open, who has it. */
export const stateTags = (task: JudgedTask): IStateTag[] =>
  task.state === 'PENDING' ? [findState(task), findStep(task)] : [findState(task)];
