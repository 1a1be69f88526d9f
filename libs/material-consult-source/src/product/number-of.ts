import { readNumber } from '@mobile/platform';

/** The number that a text of the services begins with; a missing figure counts as nothing. */
export const numberOf = (text: Parameters<typeof readNumber>[0]): number => readNumber(text) ?? 0;
