import { isRecord } from '@mobile/platform';

/**
 * Where only one document waits, the ERP sometimes sends the document itself in place of a list. A record without a
 * number is no document: it is given back as it came and, being no list, counts as a failure.
 */
export const wrapLoneRecord = <Approval>(
  answer: unknown,
  { recognisedBy: numberOf }: { recognisedBy(approval: Approval): unknown },
): unknown => (isRecord(answer) && numberOf(answer as Approval) ? [answer] : answer);
