import { parseNumber } from '@mobile/platform';

/** The number that a service's text begins with; a missing figure counts as 0. */
export const parseOrZero = (text: Parameters<typeof parseNumber>[0]): number =>
  parseNumber(text) ?? 0;
