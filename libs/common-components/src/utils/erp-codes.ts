/** The origin that this app names in all that it writes to the ERP. */
export const APP_ORIGIN = 'A';

/** The stock location that counts where nobody names one. */
export const DEFAULT_STOCK_LOCATION = '0001';
