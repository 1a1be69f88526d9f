import { useEffect } from 'react';
import { taskCenterLists } from '../steps/task-center-lists';

/** Reloads the tasks when a list opens, unless the live connection has told of every change. */
export const useRefreshListsOnOpen = (): void => useEffect(() => taskCenterLists().refresh(), []);
