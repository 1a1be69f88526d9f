import { useEffect } from 'react';
import { notify } from './notify';

/** Tells of a failure, but nobody who has left the page by then. Each one has another `failure`. */
export function useComplaint(failure: boolean | number, text: string): void {
  useEffect(() => {
    if (failure) notify('error', text);
  }, [failure, text]);
}
