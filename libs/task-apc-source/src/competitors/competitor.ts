import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { isSameName } from '@mobile/platform';

/** The id of all competitors that aren't registered. Their names tell them apart. */
export const UNLISTED_ID = 'OUTRO';

export const isSameCompetitor = (a: ICompetitor, b: ICompetitor): boolean =>
  a._id === b._id && (a._id !== UNLISTED_ID || isSameName(a.description, b.description));
