/** The ERP's SKUs have 18 digits. */
export const addLeftZeroes = (num: string | number, len: number): string =>
  String(num).padStart(len, '0');
