import { type IStateTag, taskExpire } from '@mobile/ondra-br-common-components';
import type { IClearance } from './clearance';

const VIEWS: Record<string, IStateTag> = {
  NOT_VIEWED: { text: 'Não visualizado', status: 'orange' },
  VIEWED: { text: 'Visualizado', status: 'sky-blue' },
};

/** Whether anybody has looked at it yet. */
export function viewTags({ internal_status = '' }: IClearance): IStateTag[] {
  const tag = VIEWS[internal_status];
  return tag ? [tag] : [];
}

/** Entries of the tool's list are due on no day. */
export const dueTags = (task: IClearance): IStateTag[] | undefined =>
  task.category === 'task' ? taskExpire(task) : undefined;
