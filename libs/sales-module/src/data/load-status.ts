import type { ISalesController } from '../records';

type Load = Pick<ISalesController, 'isLoading' | 'isValidating' | 'responseStatus' | 'error'>;

/** What a screen can show of its figures. While failed ones are fetched again, there is still nothing to see. */
export function loadStatus(load: Load): 'loading' | 'failed' | 'loaded' {
  const hasFailed = load.responseStatus === false || Boolean(load.error);
  if (load.isLoading || (hasFailed && load.isValidating)) return 'loading';
  return hasFailed ? 'failed' : 'loaded';
}
