const withoutZeros = (number: string | number = '') =>
  String(number)
    .trim()
    .replace(/^0+(?=.)/, '');

/** Under which the service keeps the count of an invoice, however many zeros the user has typed before its numbers. */
export const countKey = (purchaseNumber?: string, invoiceNumber?: string): string =>
  withoutZeros(purchaseNumber) + withoutZeros(invoiceNumber);
