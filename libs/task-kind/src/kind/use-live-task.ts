import type { ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useState } from 'react';

interface Opened<Task extends ITask> {
  task: Task;
  /** Its copy in the list when it was last looked at. */
  listed?: Task;
}

/**
 * The open task, kept up to date while colleagues work on it. If it leaves the list, its last copy stays on the page,
 * and the service tells how it is once the user acts.
 */
export function useLiveTask<Task extends ITask>(tasks: Task[]) {
  const [opened, setOpened] = useState<Opened<Task>>();
  const listed = opened && tasks.find(({ hash }) => hash === opened.task.hash);
  // The copy that was opened may be newer than the list's of that moment. Only a later one replaces it.
  if (listed && listed !== opened.listed) {
    setOpened({ task: opened.listed ? listed : opened.task, listed });
  }
  const setSelectTask = useCallback((task?: Task) => setOpened(task && { task }), []);
  return { selectTask: opened?.task, setSelectTask };
}
