import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { isSameName } from '@mobile/platform';

/** In place of an id for those that only the store knows, by the name it gives them. */
export const OTHER = 'OUTRO';

export const isSameCompetitor = (a: ICompetitor, b: ICompetitor): boolean =>
  a._id === b._id && (a._id !== OTHER || isSameName(a.description, b.description));
