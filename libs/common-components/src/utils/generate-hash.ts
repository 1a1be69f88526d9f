import { md5 } from 'js-md5';

/** A short name for a long text, by which the device tells its records apart. It protects nothing. */
export const generateHash = (value: string): string => md5(value);
