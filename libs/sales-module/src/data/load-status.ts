import type { ISalesController } from '../records';

type Load = Pick<ISalesController, 'isLoading' | 'isValidating' | 'responseStatus' | 'error'>;

/** What a screen can show of its figures. A failed call leaves none to see while it is tried again. */
export function loadStatus(load: Load): 'loading' | 'failed' | 'loaded' {
  // An `error` means that nothing could be sent.
  const hasFailed = load.responseStatus === false || Boolean(load.error);
  if (load.isLoading || (hasFailed && load.isValidating)) return 'loading';
  return hasFailed ? 'failed' : 'loaded';
}
