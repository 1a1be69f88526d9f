import type { IHttpResult } from '@mobile/platform';
import { notify } from '../notify';
import type { LazyFetchContext } from '../use-lazy-fetch';
import type { FoundRequests } from './use-requests';

/**
 * Takes the requests out of an answer of the task service. Tells the user of a failure, unless the app refreshes by
 * itself.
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
