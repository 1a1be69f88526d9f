import { useEffect } from 'react';
import { liveLists } from '../steps/live-lists';

/** Reloads the tasks when a list opens, unless the live connection has told of every change. */
export const useRefreshLists = (): void => useEffect(() => liveLists().refresh(), []);
