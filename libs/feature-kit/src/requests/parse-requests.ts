import type { IHttpResult } from '@mobile/platform';
import { notify } from '../notify';
import type { LazyFetchContext } from '../use-lazy-fetch';
import type { FoundRequests } from './use-requests';

/**
 * What a store's users have requested, such as another price, in an answer of the task service. Tells the user of a
 * failure, unless the app has refreshed the list by itself.
 */
export function parseRequests<Request>(
  { isBackground }: Pick<LazyFetchContext, 'isBackground'>,
  { status, data }: IHttpResult<{ result: Request[] }>,
  failure: string,
): FoundRequests<Request> {
  if (status < 400) return { list: data?.result ?? [], hasFailed: false };
  if (!isBackground) notify('error', failure);
  return { hasFailed: true };
}
