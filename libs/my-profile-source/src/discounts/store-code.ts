import { addLeftZeroes } from '@mobile/ondra-br-common-components';

/** A store's code by its number at the till: 45 is B045, 1023 is O023. */
export const storeCode = (number: number | string): string =>
  Number(number) < 1000
    ? `B${addLeftZeroes(Number(number), 3)}`
    : `O${String(Number(number)).slice(1)}`;
