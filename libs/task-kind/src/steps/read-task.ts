import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import type { IHttpResult } from '@mobile/platform';
import { readableTasks } from '../rules/readable-tasks';
import { liveLists } from './live-lists';

const NO_TASKS = { status: 502, message: 'The service gives no list of tasks' };

interface Found<Task extends ITask> extends Pick<IHttpResult, 'status' | 'message'> {
  /** Missing below status 400, too: the service no longer has it. */
  task?: Task;
}

/** Also an entry of a tool's list can still be acted on. */
export const isOpen = ({ state }: ITask): boolean => state === 'PENDING' || state === 'IS_TOOL';

/** The task as it is now, which may be further than the copy that the user looks at. */
export async function readTask<Task extends ITask>(known: Task): Promise<Found<Task>> {
  const listed = liveLists().find(known);
  if (listed) return { status: 200, message: 'success', task: listed as Task };

  const { store, hash } = known;
  const { status, message, data } = await TasksClient.findTasksByQuery<Task>({ store, hash }, 0, 1);
  if (status >= 400) return { status, message };
  const found = readableTasks<Task>(data?.result);
  if (!found) return NO_TASKS;
  const [task] = found;
  if (task) liveLists().put(task);
  return { status, message, task };
}
