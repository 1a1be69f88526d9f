import {
  fetchOptional,
  type ReadFrom,
  storedPendingWrites,
  UnknownOutcomeError,
  write,
} from '@mobile/feature-kit';
import { EXClient, type INewVoucher, type IVoucher } from '@mobile/ondra-br-common-components';
import { clock, isSameCode } from '@mobile/platform';

/**
 * Issues a voucher for a customer's coins, and never two. Since the service can't be asked whether a certain voucher
 * arrived, it is found out like this:
 *
 * 1. Before the request, the device notes which vouchers the customer has already (`createNote`).
 * 2. If no answer comes, the customer's vouchers are read again. One that is new is taken for the requested one
 *    (`findIssued`).
 * 3. If they can't be read either, the note stays on the device. The next try for this customer begins with step 2,
 *    even if the user starts again from the first page meanwhile.
 */

/** By so much the clocks of device and service may usually differ. */
const CLOCK_TOLERANCE_MS = 5 * 60_000;
/**
 * Vouchers are read from a day before the request to a day after now, since the two clocks can even differ by hours:
 * people set their phones' clocks, and some services use another zone.
 */
const DAY_MS = 24 * 60 * 60_000;

/** Lies on the device until it is known what became of the voucher. */
interface RequestNote {
  /** When it was requested, in milliseconds. */
  since: number;
  value: string;
  /** The ids of the customer's earlier vouchers. Absent if they couldn't be read. */
  known?: IVoucher['id'][];
  /** The customer's visit in which it was requested. */
  visit?: string;
}

/** The voucher that the customer has now. */
export interface IssuedVoucher {
  value: string;
  /** If not, it has another value, or may be from an earlier visit. */
  isForTheseCoins: boolean;
}

/** The customer's vouchers since the request, and those of the day before it. */
async function fetchCustomerVouchers(
  readFrom: ReadFrom,
  since: number,
  { cpf, store }: INewVoucher,
): Promise<IVoucher[]> {
  const period = [new Date(since - DAY_MS), new Date(clock.now().getTime() + DAY_MS)];
  // The service sends the vouchers of the whole store. The customer is waiting, so no pictures are asked for.
  const search = undefined;
  const withPictures = false;
  const vouchers = await readFrom(EXClient).getVouchers(period, search, withPictures, store);
  if (!vouchers) throw new Error('The vouchers could not be read');
  return vouchers.filter((found) => isSameCode(String(found.cpf).replace(/\D/g, ''), cpf));
}

async function createNote(
  readFrom: ReadFrom,
  voucher: INewVoucher,
  visit: string,
): Promise<RequestNote> {
  const since = clock.now().getTime() - CLOCK_TOLERANCE_MS;
  const before = await fetchOptional(fetchCustomerVouchers(readFrom, since, voucher));
  return { since, value: voucher.totalVoucherValue, known: before?.map(({ id }) => id), visit };
}

/** The value of the customer's new voucher, if it is the wanted one or that of the earlier try. */
async function findIssued(
  readFrom: ReadFrom,
  voucher: INewVoucher,
  { since, known: idsBefore, value: tried }: RequestNote,
): Promise<string | undefined> {
  const listed = await fetchCustomerVouchers(readFrom, since, voucher);
  const isOld = ({ id, created_at }: IVoucher) =>
    idsBefore
      ? idsBefore.some((idBefore) => isSameCode(idBefore, id))
      : Date.parse(created_at) < since;
  const added = listed.filter((found) => !isOld(found));
  return [voucher.totalVoucherValue, tried].find((value) =>
    added.some((found) => Number(found.value) === Number(value)),
  );
}

/**
 * Raises `UnknownOutcomeError` when nobody can tell whether the voucher was issued.
 *
 * @param visit tells this visit of the customer from earlier ones
 */
export function issueVoucher(voucher: INewVoucher, visit: string): Promise<IssuedVoucher> {
  const { cpf, store, totalVoucherValue: wanted } = voucher;
  /**
   * This call has requested a voucher. `findSent` runs before that for a pending earlier try, and after it if this try
   * gets no answer.
   */
  let isSent = false;
  return write<IssuedVoucher, RequestNote>({
    retryKey: cpf,
    pendingWrites: storedPendingWrites({ storeId: store, subject: 'voucher' }),
    hasConflict: { skippedBecause: 'A voucher replaces nothing that others have done' },
    note: (readFrom) => createNote(readFrom, voucher, visit),
    async send(writeTo) {
      isSent = true;
      const isIssued = await writeTo(EXClient).createVoucher(voucher);
      if (isIssued === undefined) throw new UnknownOutcomeError();
      if (!isIssued) throw new Error('The voucher was refused');
      return { value: wanted, isForTheseCoins: true };
    },
    async findSent(tried, readFrom) {
      const value = await findIssued(readFrom, voucher, tried);
      if (value === undefined) return undefined;
      // If the earlier vouchers couldn't be read, the one that was found may be one of them.
      const isOfThisVisit = tried.known !== undefined && (isSent || tried.visit === visit);
      return { value, isForTheseCoins: value === wanted && isOfThisVisit };
    },
  });
}
