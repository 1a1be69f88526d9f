import { searchRows } from '@mobile/platform';

/** Why an invoice, or one of its lines, goes back to the supplier. */
export interface RefusalReason {
  reasonsCode: string;
  reasonsTitle: string;
}

/** Codes are known without their leading zeros. */
const textsOf = ({ reasonsCode, reasonsTitle }: RefusalReason) => [
  Number.parseInt(reasonsCode, 10),
  reasonsTitle,
];

export const searchReasons = (reasons: RefusalReason[], typed: string) =>
  searchRows(reasons, typed, textsOf);
