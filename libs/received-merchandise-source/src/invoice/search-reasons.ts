import { searchRows } from '@mobile/platform';

export interface Reason {
  reasonsCode: string;
  reasonsTitle: string;
}

/** Codes are known without their leading zeros. */
const textsOf = ({ reasonsCode, reasonsTitle }: Reason) => [
  Number.parseInt(reasonsCode, 10),
  reasonsTitle,
];

export const searchReasons = (reasons: Reason[], typed: string) =>
  searchRows(reasons, typed, textsOf);
