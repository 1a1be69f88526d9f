import type { ITask } from '@mobile/ondra-br-common-components';

/** A request as its list has it by now: what has become of it shows on a page that was left open, too. */
export const asListed = <Request extends Pick<ITask, '_id'>>(
  opened?: Request,
  list: Request[] = [],
): Request | undefined => opened && (list.find(({ _id }) => _id === opened._id) ?? opened);
