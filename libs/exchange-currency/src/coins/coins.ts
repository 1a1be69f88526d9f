import type { ICoin } from '@mobile/ondra-br-common-components';

const COIN_CENTS = [5, 10, 25, 50, 100];

/** One row for each coin, none counted yet. `valueInQuality` is the face value in the unit that `quality` names. */
export const INITIAL_VALUES_COINS: ICoin[] = COIN_CENTS.map((valueInCents, index) => ({
  order: index + 1,
  valueInCents,
  valueInQuality: valueInCents === 100 ? 1 : valueInCents,
  quality: valueInCents === 100 ? 'real' : 'centavos',
  units: 0,
  calculatedValue: 0,
}));

/** Such as "25 centavos". */
export const getCoinName = ({ valueInQuality, quality }: ICoin): string =>
  `${valueInQuality} ${quality}`;

const MAX_COUNT_DIGITS = 5;

/** Sets the count of the coin with this `order`. A count that is too long changes nothing. */
export function setCoinCount(coins: ICoin[], order: number, typed: string): ICoin[] {
  if (typed.length > MAX_COUNT_DIGITS) return coins;
  const units = Number(typed.replace(/\D/g, ''));
  return coins.map((coin) =>
    coin.order === order
      ? { ...coin, units, calculatedValue: (units * coin.valueInCents) / 100 }
      : coin,
  );
}

/** In reais. */
export const getTotal = (coins: ICoin[]): number =>
  coins.reduce((sum, { calculatedValue }) => sum + calculatedValue, 0);
