import type { ITask } from '@mobile/ondra-br-common-components';

/** The opened request as its list has it by now: a page that was left open shows what has become of it. */
export const findOpenedRequest = <Request extends Pick<ITask, '_id'>>(
  opened?: Request,
  list: Request[] = [],
): Request | undefined => opened && (list.find(({ _id }) => _id === opened._id) ?? opened);
