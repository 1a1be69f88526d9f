import { type DigitsKind, typedDigits } from '@mobile/platform';

/** With the country's code and the area's. */
export const MOBILE: DigitsKind = { longest: 13 };

/** Without its area code. */
const LONGEST_LOCAL = 9;

/** No area code has a zero: one before it is dialled from another area. */
const WITH_AREA = /^(?:55|0)?([1-9]{2})(\d{9})$/;

interface MobileNumber {
  /** Missing where only the local number was typed. */
  areaCode?: string;
  local: string;
}

/** What a typed mobile number says; nothing when it is none. */
export function readMobile(typed: string): MobileNumber | undefined {
  const digits = typedDigits(typed, MOBILE);
  const [, areaCode, local] = WITH_AREA.exec(digits) ?? [];
  if (areaCode && local) return { areaCode, local };
  return digits.length <= LONGEST_LOCAL ? { local: digits } : undefined;
}
