import { keptDoubts, Unanswered, write } from '@mobile/feature-kit';
import { EXClient, type INewVoucher, type IVoucher } from '@mobile/ondra-br-common-components';

/** The device's clock and that of the service differ by a little. */
const CLOCK_TOLERANCE = 5 * 60_000;

interface Tried {
  since: number;
  value: string;
}

/**
 * Gives the value of the voucher that the customer has now: after a lost answer, that may be one of another value.
 * Raises `Unanswered` when nobody can tell. The operator may begin anew with the same customer meanwhile, who still
 * stands there with the coins, so the doubt outlives the screen and the app.
 */
export const issueVoucher = (voucher: INewVoucher): Promise<string> =>
  write<string, Tried>({
    key: voucher.cpf,
    doubts: keptDoubts({ storeId: voucher.store, subject: 'voucher' }),
    isOvertaken: { because: 'It replaces nothing that others have done' },
    note: () => ({ since: Date.now() - CLOCK_TOLERANCE, value: voucher.totalVoucherValue }),
    async send() {
      const isIssued = await EXClient.createVoucher(voucher);
      if (isIssued === undefined) throw new Unanswered();
      if (!isIssued) throw new Error('The voucher was refused');
      return voucher.totalVoucherValue;
    },
    async find({ since, value }) {
      const period = [new Date(since), new Date(Date.now() + CLOCK_TOLERANCE)];
      const vouchers = await EXClient.getVouchers(period, undefined, true, voucher.store);
      if (!vouchers) throw new Error('The vouchers could not be read');
      return [voucher.totalVoucherValue, value].find((value) =>
        vouchers.some((found) => isOf(found, voucher.cpf, value, since)),
      );
    },
  });

const isOf = (found: IVoucher, cpf: string, value: string, since: number) =>
  String(found.cpf).replace(/\D/g, '') === cpf &&
  Number(found.value) === Number(value) &&
  Date.parse(found.created_at) >= since;
