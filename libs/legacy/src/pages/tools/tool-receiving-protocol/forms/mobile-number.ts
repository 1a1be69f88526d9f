import { type DigitsKind, typedDigits } from '@mobile/platform';

/** The field takes a number with its country code and area code. */
export const MOBILE: DigitsKind = { longest: 13 };

/** Digits of a number without its area code. */
const LONGEST_LOCAL = 9;

/** An area code has no zero. People write one in front, since it is dialled from other areas. */
const WITH_AREA = /^(?:55|0)?([1-9]{2})(\d{9})$/;

interface MobileNumber {
  /** Missing where only the local number was typed. */
  areaCode?: string;
  local: string;
}

/** Takes a typed mobile number apart; undefined for a text that is none. */
export function readMobile(typed: string): MobileNumber | undefined {
  const digits = typedDigits(typed, MOBILE);
  const [, areaCode, local] = WITH_AREA.exec(digits) ?? [];
  if (areaCode && local) return { areaCode, local };
  return digits.length <= LONGEST_LOCAL ? { local: digits } : undefined;
}
