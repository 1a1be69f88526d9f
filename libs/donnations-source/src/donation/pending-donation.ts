import {
  type FormSubject,
  type PendingWrites,
  pendingWork,
  storedPendingWrites,
} from '@mobile/feature-kit';
import type { IDonnation, IDonnationSummary } from '@mobile/ondra-br-common-components';
import { clock, isSameCode, isSameName, toStoreTime } from '@mobile/platform';

/**
 * Finds out what became of a donation that was sent without getting an answer. The ERP makes a sale of each donation
 * and lists the store's recent sales, but a sale doesn't name its donation. So it is found like this:
 *
 * 1. Before a donation goes out, the device notes it, with the sales that are there already (`SendNote`).
 * 2. When the list is read again later, a new sale for the same beneficiary is the one of this donation (`findSale`).
 * 3. People share phones. Each has a note of their own (`getPendingWrites`), and a sale whose donation is known is
 *    marked, so that the next user doesn't take it for theirs (`markSaleAsTaken`).
 */

/** The note about a donation that was sent: the donation itself, and the store's sales before it. */
export interface SendNote {
  donation: IDonnation;
  /** The numbers of the sales before it. Absent if they couldn't be read. */
  known?: string[];
  /** When it was sent, in milliseconds, less `CLOCK_TOLERANCE_MS`. Older versions didn't note it. */
  since?: number;
  /** The list has shown that its times are real UTC. */
  isRealTime?: boolean;
}

/** A donation as the ERP has it. */
export interface RegisteredDonation {
  donation: IDonnation;
  /** The sale's number. */
  sale: string;
}

/** Under this subject the device keeps what it has of the store's donations. */
export const donationSubject = (storeId: string): FormSubject => ({ storeId, subject: 'donation' });

/** Whether the user has changed nothing in between. */
export const isSameDonation = (one?: IDonnation, other?: IDonnation): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** By so much the clocks of device and ERP may differ. */
export const CLOCK_TOLERANCE_MS = 5 * 60_000;

/**
 * Brazil has given up summer time. Old phones that still change to it are set back by hand, and are then an hour slow.
 * The rest is a margin.
 */
const SLOWEST_CLOCK_MS = 75 * 60_000;

/**
 * The list is asked for by the store's time written as if it were UTC (`clock.today`), so its sales may have that, too.
 * A sale that would then lie in the future probably has its time in real UTC.
 */
function isCreatedSince(createdAt: string, since: number): boolean {
  const made = Date.parse(createdAt);
  const isStoreTime = made <= clock.today().getTime() + CLOCK_TOLERANCE_MS;
  return made >= (isStoreTime ? toStoreTime(since).getTime() : since);
}

/**
 * The sale of a donation in the list that was read after it was sent: the first new sale for the same beneficiary.
 * Later sales belong to colleagues, who may be waiting for an answer just as well.
 */
export function findSale(
  // Without the old sales and the time of sending, no sale can be told to be new.
  { donation, known: salesBefore, since = Number.POSITIVE_INFINITY, isRealTime }: SendNote,
  listed: IDonnationSummary[],
): RegisteredDonation | undefined {
  const isNew = ({ idVdaAssist, created_at }: IDonnationSummary) =>
    salesBefore
      ? !salesBefore.some((sale) => isSameCode(sale, idVdaAssist))
      : isRealTime
        ? Date.parse(created_at) >= since
        : isCreatedSince(created_at, since);
  const [first] = listed
    .filter(
      (found) =>
        found.idVdaAssist &&
        isNew(found) &&
        isSameName(found.beneficiary, donation.beneficiaryName),
    )
    // A date that can't be read leaves the order as it is.
    .sort((a, b) => Date.parse(a.created_at) - Date.parse(b.created_at) || 0);
  return first && { donation, sale: first.idVdaAssist };
}

/** The key of the one note that each sender has. */
export const WRITE_KEY = 'sale';

type Sender = Pick<IDonnation, 'store' | 'userAD'>;

/** The note of a donation that this user has sent without getting an answer. */
export function getPendingWrites({
  store,
  userAD,
}: Sender): PendingWrites & { clear(): Promise<void> } {
  const userWrites = storedPendingWrites({ storeId: store, subject: `donation of ${userAD}` });
  /** Older versions had a single note for the whole store. */
  const storeWrites = storedPendingWrites(donationSubject(store));
  const findInStoreWrites = () => {
    const pending = storeWrites.get(WRITE_KEY);
    return (pending?.note as SendNote | undefined)?.donation.userAD === userAD
      ? pending
      : undefined;
  };
  async function clear() {
    await userWrites.clear();
    if (findInStoreWrites()) await storeWrites.delete(WRITE_KEY);
  }
  const get = (key: string) => userWrites.get(key) ?? findInStoreWrites();
  return { ...userWrites, get, delete: clear, clear };
}

/** Whether this user has sent a donation and still doesn't know whether it has arrived. */
export const hasPendingDonation = (sender: Sender): boolean =>
  getPendingWrites(sender).get(WRITE_KEY) !== undefined;

/** How many taken sales the device remembers: more than a store makes while a donation can wait for its answer. */
const MAX_TAKEN_SALES = 100;
const takenSalesId = (store: string) => ({ ...donationSubject(store), form: 'claimed sales' });
const getTakenSales = (store: string) => (pendingWork.find(takenSalesId(store)) ?? []) as string[];

/**
 * Notes that this sale has its donation, so that other users of this phone don't take it for theirs. `pendingWork`
 * forgets it after a week.
 */
export const markSaleAsTaken = ({ donation: { store }, sale }: RegisteredDonation): Promise<void> =>
  pendingWork.save(takenSalesId(store), [...getTakenSales(store), sale].slice(-MAX_TAKEN_SALES));

/** The user's donation without an answer, if the list that was read after it was sent has its sale. */
export function findPendingDonation(
  sender: Sender,
  listed: IDonnationSummary[],
): RegisteredDonation | undefined {
  const pendingWrites = getPendingWrites(sender);
  const note = pendingWrites.get(WRITE_KEY)?.note as SendNote | undefined;
  if (!note) return undefined;
  // Noted for good, since by the store's time such a sale would lie in the future on any phone.
  const limit = clock.today().getTime() + SLOWEST_CLOCK_MS;
  if (!note.isRealTime && listed.some(({ created_at }) => Date.parse(created_at) > limit)) {
    note.isRealTime = true;
    void pendingWrites.set(WRITE_KEY, { note });
  }
  const takenSales = getTakenSales(sender.store);
  return findSale(
    note,
    listed.filter(({ idVdaAssist }) => !takenSales.some((sale) => isSameCode(sale, idVdaAssist))),
  );
}
