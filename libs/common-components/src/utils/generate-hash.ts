import { md5 } from 'js-md5';

/** Tells records kept on the device apart; it protects nothing. */
export const generateHash = (value: string): string => md5(value);
