import { useCallback, useEffect, useRef } from 'react';
import { useNavigation } from './navigation';

/**
 * One step back once the page has done its work. The browser's own buttons work under the overlay: who has left the
 * page by then is not led back twice.
 */
export function useLeavePage(): () => void {
  const { back } = useNavigation();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => {
    if (isOpen.current) back();
  }, [back]);
}
