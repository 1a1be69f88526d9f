import type { IHttpResult } from '@mobile/platform';
import { notify } from '../notify';
import type { FoundRequests } from './use-requests';

/** What the task service has found; tells the user when it has not answered. */
export function foundRequests<Request>(
  { status, data }: IHttpResult<{ result: Request[] }>,
  failure: string,
): FoundRequests<Request> {
  if (status < 400) return { list: data?.result ?? [], hasFailed: false };
  notify('error', failure);
  return { hasFailed: true };
}
