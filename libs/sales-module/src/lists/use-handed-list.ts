import { useRouteState } from '@mobile/feature-kit';
import { useState } from 'react';

interface HandedList {
  namelist?: string;
  hashlist?: string;
}

/**
 * Returns the given value and stores it in the browser. Without a given value, it returns the stored one, so that the
 * page still knows its list after a reload.
 */
function remembered(key: keyof HandedList, given?: string): string {
  if (given) localStorage.setItem(key, given);
  return given || (localStorage.getItem(key) ?? '');
}

/** Name and hash of the user's list that a products page was opened for. */
export function useHandedList(isUserList: boolean): { name: string; hash: string } {
  const handed = useRouteState<HandedList>();
  const [list] = useState(() => ({
    name: isUserList ? remembered('namelist', handed?.namelist) : '',
    hash: isUserList ? remembered('hashlist', handed?.hashlist) : '',
  }));
  return list;
}
