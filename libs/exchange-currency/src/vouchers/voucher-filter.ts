import type { IVoucher } from '@mobile/ondra-br-common-components';

/** The codes that the service uses. */
export const IVoucherStatus = { VALIDATED: 0, USED: 1 } as const;
/** Any value, from `FILTER_VALUE` up, or up to `FILTER_VALUE`. */
export const IVoucherFilterValue = { NONE: 0, BIGGER_THAN: 1, LESS_THAN: 2 } as const;

/** In reais. */
export const FILTER_VALUE = 100;

/** Exactly `FILTER_VALUE` belongs to both bands. */
export const handleFilterVouchers = (
  vouchers: IVoucher[],
  wanted: number,
  band: number = IVoucherFilterValue.NONE,
): IVoucher[] =>
  vouchers.filter(({ status, value }) => {
    if (status !== wanted) return false;
    if (band === IVoucherFilterValue.BIGGER_THAN) return Number(value) >= FILTER_VALUE;
    return band !== IVoucherFilterValue.LESS_THAN || Number(value) <= FILTER_VALUE;
  });

export const getTextFromVoucherStatus = (status: number): string =>
  ['Validado', 'Utilizado'][status] ?? '';
