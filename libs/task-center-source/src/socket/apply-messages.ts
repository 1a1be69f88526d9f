import type { ITask } from '@mobile/ondra-br-common-components';
import { replaceEqualDeep } from '@tanstack/react-query';
import type { ITasksSummary } from '../summary/day-counters';

/** What the task service tells of a task as soon as it changes. */
export interface ISyncMessage {
  flow: 'upsert' | 'remove';
  task: ITask;
}

interface LiveTasks {
  tasksUnparsed: ITask[];
  tasksSummary: ITasksSummary;
}

/** A task that left the list is done; entries of a tool's list are none of the day's work. */
function countFinished(summary: ITasksSummary, { category }: ITask): ITasksSummary {
  const audit_finished = summary.audit_finished + (category === 'audit' ? 1 : 0);
  const task_finished = summary.task_finished + (category === 'task' ? 1 : 0);
  return { ...summary, audit_finished, task_finished, finished: audit_finished + task_finished };
}

/** The tasks and counters after all messages, which hold in the order in which they came. */
export function applyMessages(
  { tasksUnparsed, tasksSummary }: LiveTasks,
  messages: ISyncMessage[],
): LiveTasks {
  const tasks = new Map(tasksUnparsed.map((task) => [task.hash, task]));
  let summary = tasksSummary;
  for (const { flow, task } of messages) {
    if (flow === 'remove') {
      tasks.delete(task.hash);
      summary = countFinished(summary, task);
    } else if (flow === 'upsert') {
      tasks.set(task.hash, replaceEqualDeep(tasks.get(task.hash), task));
    }
  }
  return { tasksUnparsed: [...tasks.values()], tasksSummary: summary };
}
