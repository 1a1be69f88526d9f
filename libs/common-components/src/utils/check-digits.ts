/**
 * Whether the last two digits are the modulus-11 check digits of those before them.
 * @param highestWeight the weights run from 2 to this number, from the last digit to the first, and then begin again
 */
function endsWithCheckDigits(digits: string, highestWeight: number): boolean {
  const checkDigit = (length: number) => {
    let weight = 1;
    let sum = 0;
    for (let i = length - 1; i >= 0; i--) {
      weight = weight === highestWeight ? 2 : weight + 1;
      sum += Number(digits[i]) * weight;
    }
    return sum % 11 < 2 ? 0 : 11 - (sum % 11);
  };
  const length = digits.length - 2;
  return digits.slice(length) === `${checkDigit(length)}${checkDigit(length + 1)}`;
}

export const hasCpfCheckDigits = (digits: string): boolean =>
  /^\d{11}$/.test(digits) && endsWithCheckDigits(digits, 11);

export const hasCnpjCheckDigits = (digits: string): boolean =>
  /^\d{14}$/.test(digits) && endsWithCheckDigits(digits, 9);
