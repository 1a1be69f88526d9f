import { parseNumber } from '@mobile/platform';

/** The number that a text of the services begins with; a missing figure counts as nothing. */
export const parseOrZero = (text: Parameters<typeof parseNumber>[0]): number =>
  parseNumber(text) ?? 0;
