import type { ITask } from '@mobile/ondra-br-common-components';
import { useState } from 'react';

/**
 * The task that a list opened, as it is now: colleagues work on it too. One that has left the list stays to be read as
 * it last was, but nothing more can be done with it.
 */
export function useLiveTask<Task extends ITask>(tasks: Task[]) {
  const [selected, setSelectTask] = useState<Task>();
  const listed = selected && tasks.find(({ hash }) => hash === selected.hash);
  if (listed && listed !== selected) setSelectTask(listed);
  return { selectTask: listed ?? selected, isListed: listed !== undefined, setSelectTask };
}
