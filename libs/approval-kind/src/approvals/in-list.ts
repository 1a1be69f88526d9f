import { isRecord } from '@mobile/platform';

/** The ERP sends a list of one document as that document now and then. Without a number it is something else. */
export const inList = <Approval>(
  answer: unknown,
  numberOf: (approval: Approval) => unknown,
): unknown => (isRecord(answer) && numberOf(answer as Approval) ? [answer] : answer);
