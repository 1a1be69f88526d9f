import { useEffect } from 'react';
import { notify } from './notify';

/**
 * Tells the user of a failure, unless they have left the page by then.
 * @param failure another number for each new failure, or whether there is one
 */
export function useErrorNotice(failure: boolean | number, text: string): void {
  useEffect(() => {
    if (failure) notify('error', text);
  }, [failure, text]);
}
