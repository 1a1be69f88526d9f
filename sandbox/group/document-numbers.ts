import type { Random } from '../server/random';

const randomDigits = (random: Random, count: number) =>
  Array.from({ length: count }, () => random.int(0, 9));

/** Adds one check digit for each list of weights. The second digit also covers the first one. */
function withCheckDigits(numbers: number[], weightLists: number[][]): string {
  for (const weights of weightLists) {
    const sum = weights.reduce((total, weight, i) => total + weight * (numbers[i] ?? 0), 0);
    numbers.push(sum % 11 < 2 ? 0 : 11 - (sum % 11));
  }
  return numbers.join('');
}

const CNPJ_WEIGHTS = [5, 4, 3, 2, 9, 8, 7, 6, 5, 4, 3, 2];

const CPF_WEIGHTS = [10, 9, 8, 7, 6, 5, 4, 3, 2];
const CPF_WEIGHT_LISTS = [CPF_WEIGHTS, [11, ...CPF_WEIGHTS]];

export const createCpf = (random: Random) =>
  withCheckDigits(randomDigits(random, 9), CPF_WEIGHT_LISTS);

export const isCpf = (text: string) =>
  /^\d{11}$/.test(text) &&
  withCheckDigits([...text.slice(0, 9)].map(Number), CPF_WEIGHT_LISTS) === text;

export const createCnpj = (random: Random) =>
  withCheckDigits([...randomDigits(random, 8), 0, 0, 0, 1], [CNPJ_WEIGHTS, [6, ...CNPJ_WEIGHTS]]);

/** From the last digit to the first, the weights go from 2 to 9 and begin again. */
const INVOICE_KEY_WEIGHTS = Array.from({ length: 43 }, (_, i) => 2 + ((42 - i) % 8));

/** The access key of an invoice. All are from Paraíba and December 2026. */
export function createInvoiceKey(issuerCnpj: string, series: string, number: string): string {
  // 25 is Paraíba, 2612 the year and the month, and 55 the kind of document. The 1 at the end is the way of issue.
  // Behind it come eight digits of the issuer's choice.
  const start = `252612${issuerCnpj}55${series.padStart(3, '0')}${number.padStart(9, '0')}1`;
  return withCheckDigits([...start, ...number.padStart(8, '0')].map(Number), [INVOICE_KEY_WEIGHTS]);
}

/** A product's bar code from its first twelve digits. */
export function createEan13(start: string): string {
  const sum = [...start].reduce((total, digit, i) => total + Number(digit) * (i % 2 ? 3 : 1), 0);
  return `${start}${(10 - (sum % 10)) % 10}`;
}
