import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { isSameName } from '@mobile/platform';

/** The id of all competitors that aren't registered. They are told apart by their names. */
export const UNLISTED_ID = 'OUTRO';

/** Compares the ids and, for competitors that aren't registered, the names. */
export const isSameCompetitor = (a: ICompetitor, b: ICompetitor): boolean =>
  a._id === b._id && (a._id !== UNLISTED_ID || isSameName(a.description, b.description));
