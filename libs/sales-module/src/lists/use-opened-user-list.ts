import { useRouteState } from '@mobile/feature-kit';
import { useState } from 'react';

interface OpenedListState {
  namelist?: string;
  hashlist?: string;
}

/**
 * Stores a given value, and returns the stored one where none is given: so the page still knows its list after a reload.
 * It can't wait for a `jsonKey`, since it needs the list when it is first drawn.
 */
function rememberInBrowser(key: keyof OpenedListState, given?: string): string {
  if (given) localStorage.setItem(key, given);
  return given || (localStorage.getItem(key) ?? '');
}

/** Name and id (`hash`) of the user's list that a products page was opened for. */
export function useOpenedUserList(isUserList: boolean): { name: string; hash: string } {
  const routeState = useRouteState<OpenedListState>();
  const [list] = useState(() => ({
    name: isUserList ? rememberInBrowser('namelist', routeState?.namelist) : '',
    hash: isUserList ? rememberInBrowser('hashlist', routeState?.hashlist) : '',
  }));
  return list;
}
