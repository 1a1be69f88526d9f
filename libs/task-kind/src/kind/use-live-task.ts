import type { ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useState } from 'react';

interface Opened<Task extends ITask> {
  task: Task;
  /** Its copy in the list when it was last looked at. */
  listed?: Task;
}

/**
 * The task that a list opened, as it is now: colleagues work on it too. One that has left the list stays to be read as
 * it last was: whoever acts on it hears from the service how it is.
 */
export function useLiveTask<Task extends ITask>(tasks: Task[]) {
  const [opened, setOpened] = useState<Opened<Task>>();
  const listed = opened && tasks.find(({ hash }) => hash === opened.task.hash);
  // Whoever opened it may know more than the list did at that time.
  if (listed && listed !== opened.listed) {
    setOpened({ task: opened.listed ? listed : opened.task, listed });
  }
  const setSelectTask = useCallback((task?: Task) => setOpened(task && { task }), []);
  return { selectTask: opened?.task, setSelectTask };
}
