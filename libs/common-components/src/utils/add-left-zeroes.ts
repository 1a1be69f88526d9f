export const addLeftZeroes = (num: string | number, len: number): string =>
  String(num).padStart(len, '0');
