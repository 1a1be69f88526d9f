import { useRouteState } from '@mobile/feature-kit';
import { useState } from 'react';

interface OpenedListState {
  namelist?: string;
  hashlist?: string;
}

/**
 * Keeps the page's list over a reload. A `jsonKey` would answer too late, since the page needs the list when it is
 * first drawn.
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
