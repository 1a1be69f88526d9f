import { type deliverOnce, Unanswered } from '@mobile/feature-kit';
import { EXClient, type INewVoucher, type IVoucher } from '@mobile/ondra-br-common-components';

/** The device's clock and that of the service differ by a little. */
const CLOCK_TOLERANCE = 5 * 60_000;

const isOf = (voucher: INewVoucher, since: number) => (found: IVoucher) =>
  String(found.cpf).replace(/\D/g, '') === voucher.cpf &&
  Number(found.value) === Number(voucher.totalVoucherValue) &&
  Date.parse(found.created_at) >= since - CLOCK_TOLERANCE;

/** Whether the voucher is issued; raises `Unanswered` when nobody can tell. @param since of the first tap */
export const issueVoucher = (
  deliver: ReturnType<typeof deliverOnce>,
  voucher: INewVoucher,
  since: number,
): Promise<boolean> =>
  deliver({
    key: JSON.stringify(voucher),
    async send() {
      const isIssued = await EXClient.createVoucher(voucher);
      if (isIssued === undefined) throw new Unanswered();
      return Boolean(isIssued);
    },
    async find() {
      const vouchers = await EXClient.getVouchers(undefined, voucher.cpf, true, voucher.store);
      return vouchers?.some(isOf(voucher, since)) || undefined;
    },
  });
