import { useEffect } from 'react';
import { liveLists } from '../steps/live-lists';

/** A list that opens shows what is there now, also where nobody tells the app of changes. */
export const useFreshLists = (): void => useEffect(() => liveLists().refresh(), []);
