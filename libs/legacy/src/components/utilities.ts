/** Small helpers of the shell. This app only calls `isMobile`; the others are for modules that are built elsewhere. */
import { addLeftZeroes } from '@mobile/ondra-br-common-components';

export { withoutAccents as removeAccents } from '@mobile/platform';
export { addLeftZeroes, addLeftZeroes as addZeros };

const MOBILE =
  /android|avantgo|blackberry|bolt|boost|cricket|docomo|fone|hiptop|mini|mobi|palm|phone|pie|tablet|up\.browser|up\.link|webos|wos/i;

/** Whether this is a phone or a tablet, by what the browser says of itself. It may be the app or a web page. */
export const isMobile = (): boolean => MOBILE.test(navigator.userAgent);

/** Cuts a text and adds "...", also to one that is exactly as long as allowed. */
export const truncateString = (str: string, maxLength: number): string =>
  str.length >= maxLength ? `${str.slice(0, maxLength)}...` : str;

export const formatPrice = (valor: number): string =>
  valor
    .toFixed(2)
    .replace('.', ',')
    .replace(/\B(?=(\d{3})+(?=,))/g, '.');

const dayParts = (date: string, separator: string) => date.slice(0, 10).split(separator);

/** "2026-03-02" becomes "2026/03/02". */
export const convertDateToBr = (date: string): string => dayParts(date, '-').join('/');

/** "02/03/2026" becomes "20260302". */
export const convertDateBrToSap = (date: string): string => dayParts(date, '/').reverse().join('');

/** "2026-03-02" becomes "02/03/2026". */
export const convertDateUsToBr = (date: string): string => dayParts(date, '-').reverse().join('/');

/** "2026-03-02" becomes "20260302". */
export const convertDateUsToSap = (date: string): string => dayParts(date, '-').join('');
