import { askBriefly, type From, keptDoubts, Unanswered, write } from '@mobile/feature-kit';
import { EXClient, type INewVoucher, type IVoucher } from '@mobile/ondra-br-common-components';
import { clock, isSameCode } from '@mobile/platform';

/** The device's clock and that of the service differ by a little. */
const CLOCK_TOLERANCE = 5 * 60_000;
/** Or by hours: people set the clocks of phones, and some services write times in their own zone. */
const DAY = 24 * 60 * 60_000;

/** What was tried for a customer. Lies on the device until it is known what became of it. */
interface Tried {
  since: number;
  value: string;
  /** The customer's vouchers from before, by their ids; missing where they couldn't be read. */
  known?: IVoucher['id'][];
  /** The visit of the page on which it was tried. */
  visit?: string;
}

/** The voucher that the customer has now. */
export interface Issued {
  value: string;
  /** It is the one that was asked for. Else it comes from an earlier visit, or is of another value. */
  isThisOne: boolean;
}

async function vouchersSince(
  from: From,
  since: number,
  { cpf, store }: INewVoucher,
): Promise<IVoucher[]> {
  const period = [new Date(since - DAY), new Date(clock.now().getTime() + DAY)];
  // They are those of the whole store for days, and the customer waits: no pictures.
  const vouchers = await from(EXClient).getVouchers(period, undefined, false, store);
  if (!vouchers) throw new Error('The vouchers could not be read');
  return vouchers.filter((found) => isSameCode(String(found.cpf).replace(/\D/g, ''), cpf));
}

/**
 * Raises `Unanswered` when nobody can tell whether there is a voucher. The operator may begin anew with the same customer
 * meanwhile, who still stands there with the coins, so the doubt outlives the screen and the app.
 */
export function issueVoucher(voucher: INewVoucher, visit: string): Promise<Issued> {
  const { cpf, store, totalVoucherValue: wanted } = voucher;
  let isSent = false;
  return write<Issued, Tried>({
    key: cpf,
    doubts: keptDoubts({ storeId: store, subject: 'voucher' }),
    isOvertaken: { because: 'It replaces nothing that others have done' },
    async note(from) {
      const since = clock.now().getTime() - CLOCK_TOLERANCE;
      const before = await askBriefly(vouchersSince(from, since, voucher));
      return { since, value: wanted, known: before?.map(({ id }) => id), visit };
    },
    async send(to) {
      isSent = true;
      const isIssued = await to(EXClient).createVoucher(voucher);
      if (isIssued === undefined) throw new Unanswered();
      if (!isIssued) throw new Error('The voucher was refused');
      return { value: wanted, isThisOne: true };
    },
    async find({ since, known, ...tried }, from) {
      const now = await vouchersSince(from, since, voucher);
      const isOld = ({ id, created_at }: IVoucher) =>
        known ? known.some((it) => isSameCode(it, id)) : Date.parse(created_at) < since;
      const added = now.filter((it) => !isOld(it));
      const value = [wanted, tried.value].find((value) =>
        added.some((found) => Number(found.value) === Number(value)),
      );
      if (value === undefined) return undefined;
      const isOfThisVisit = known !== undefined && (isSent || tried.visit === visit);
      return { value, isThisOne: value === wanted && isOfThisVisit };
    },
  });
}
