import type { ICoin } from '@mobile/ondra-br-common-components';

const CENTS = [5, 10, 25, 50, 100];

export const INITIAL_VALUES_COINS: ICoin[] = CENTS.map((valueInCents, index) => ({
  order: index + 1,
  valueInCents,
  valueInQuality: valueInCents === 100 ? 1 : valueInCents,
  quality: valueInCents === 100 ? 'real' : 'centavos',
  units: 0,
  calculatedValue: 0,
}));

const LONGEST_COUNT = 5;

/** The coins after one count was typed; as they were when it is too long. */
export function countCoin(coins: ICoin[], order: number, typed: string): ICoin[] {
  if (typed.length > LONGEST_COUNT) return coins;
  const units = Number(typed.replace(/\D/g, ''));
  return coins.map((coin) =>
    coin.order === order
      ? { ...coin, units, calculatedValue: (units * coin.valueInCents) / 100 }
      : coin,
  );
}

export const totalOf = (coins: ICoin[]): number =>
  coins.reduce((sum, { calculatedValue }) => sum + calculatedValue, 0);
