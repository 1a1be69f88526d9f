import { historyKey } from '@mobile/platform';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { useLocation } from 'react-router-dom';
import { useNavigation } from './navigation';

/**
 * Called when something is asked for. Gives a function that tells, once the answer is there, whether the user is still
 * on the same page: a late answer must not lead on somebody who has gone elsewhere.
 */
export function rememberPage(): () => boolean {
  const key = historyKey();
  return () => historyKey() === key;
}

/**
 * Steps back once the page has done its work. The overlay that covers the page until then leaves the browser's own
 * buttons free: a user who has left is not led back twice.
 */
export function useLeavePage(): () => void {
  const { back } = useNavigation();
  const { key } = useLocation();
  const isOpen = useRef((): boolean => false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page may take another place in the history
  useLayoutEffect(() => {
    isOpen.current = rememberPage();
    return () => {
      isOpen.current = () => false;
    };
  }, [key]);
  return useCallback(() => {
    if (isOpen.current()) back();
  }, [back]);
}
