import {
  type ReadFrom,
  RefusedError,
  storedPendingWrites,
  UnknownOutcomeError,
  unwrap,
  write,
} from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { isSameCode, isSameName, parseTypedNumber } from '@mobile/platform';

/** The store's recent donations. `undefined` when they can't be read. */
export async function fetchRecentDonations(
  readFrom: ReadFrom,
  store: string,
): Promise<IDonnationSummary[] | undefined> {
  const { status, data } = await readFrom(DonnationsClient).listDonnations(store);
  return status < 400 ? data : undefined;
}

/** The donation with its quantities as the ERP reads them: with a decimal point. */
const createOrder = (donation: IDonnation): IDonnation => ({
  ...donation,
  products: donation.products.map((product) => ({
    ...product,
    quantity: product.quantity?.replaceAll(',', '.'),
  })),
});

/** Lies on the device until it is known what became of the user's last donations. */
interface PendingNote {
  /** The donations without an answer, as they were sent. The user may have changed something between two tries. */
  sent: IDonnation[];
  /** The numbers of the sales that can't be one of them. */
  otherSales: string[];
}

/** There is one note for each user: whoever corrects the beneficiary or a product means the same goods. */
const NOTE_KEY = 'donations';
const pendingDonations = ({ store, userAD }: IDonnation) =>
  storedPendingWrites({ storeId: store, subject: `donation of ${userAD}` });
const findNote = (donation: IDonnation) =>
  pendingDonations(donation).get(NOTE_KEY)?.note as PendingNote | undefined;

/** Whether both register the same. Prices and pictures may have changed meanwhile, and products changed places. */
function isSameDonation(one: IDonnation, other: IDonnation): boolean {
  const [a, b] = [one, other].map((donation) => {
    const { beneficiaryId, orderType, organizationId, cdChannel, products } = donation;
    const lines = products.map(({ sku, quantity }) => `${sku}: ${parseTypedNumber(quantity)}`);
    return JSON.stringify([beneficiaryId, orderType, organizationId, cdChannel, lines.sort()]);
  });
  return a === b;
}

const isFor = ({ beneficiary }: IDonnationSummary, { beneficiaryName }: IDonnation): boolean =>
  isSameName(beneficiary, beneficiaryName);

/**
 * After a lost answer, the ERP has new sales for the same beneficiary. The list tells neither their products nor who has
 * made them, so they may be a colleague's, and the user has to decide.
 */
export interface PossibleSales {
  sales: IDonnationSummary[];
  /** The donation that is to be sent may be one of them: it has gone out just so. */
  hasThisOne: boolean;
  /** Other donations without an answer that may be one of them. */
  earlier: IDonnation[];
}

/** The ERP makes a sale of each donation. `sale` is its number. */
type Outcome = { sale: string } | { possible: PossibleSales };

/** @param listed the store's donations before this one, as far as they are known */
export async function sendDonation(
  donation: IDonnation,
  listed: IDonnationSummary[] = [],
): Promise<Outcome> {
  const pendingWrites = pendingDonations(donation);
  const earlierNote = findNote(donation);
  const otherSales = earlierNote?.otherSales ?? listed.map(({ idVdaAssist }) => idVdaAssist);
  /** What may be in the ERP's list by now. */
  let sent = earlierNote?.sent ?? [];
  let possible: PossibleSales | undefined;
  try {
    const sale = await write<string, PendingNote>({
      retryKey: NOTE_KEY,
      pendingWrites,
      hasConflict: { skippedBecause: 'A donation replaces nothing that others have done' },
      note: () => ({ sent: [donation], otherSales }),
      async send(writeTo) {
        sent = [...sent.filter((earlier) => !isSameDonation(earlier, donation)), donation];
        await pendingWrites.set(NOTE_KEY, { note: { sent, otherSales } });
        try {
          const answer = await writeTo(DonnationsClient).create(createOrder(donation));
          // The phone has reached nobody: a sale that is in the list later is a colleague's.
          if (answer.isUnsent) throw new RefusedError(answer);
          const number = unwrap(answer);
          if (!number) throw new UnknownOutcomeError('The answer names no sale');
          return String(number);
        } catch (error) {
          // Only the earlier ones may still have arrived. If there are none, `write` drops the note.
          if (earlierNote && !(error instanceof UnknownOutcomeError))
            await pendingWrites.set(NOTE_KEY, { note: earlierNote });
          throw error;
        }
      },
      async findSent(_, readFrom) {
        const found = await fetchRecentDonations(readFrom, donation.store);
        if (!found) throw new Error('The list of donations could not be read');
        const added = found.filter(
          ({ idVdaAssist }) =>
            idVdaAssist && !otherSales.some((other) => isSameCode(other, idVdaAssist)),
        );
        const candidates = sent.filter((candidate) => added.some((sale) => isFor(sale, candidate)));
        if (candidates.length === 0) return undefined;
        const earlier = candidates.filter((candidate) => !isSameDonation(candidate, donation));
        possible = {
          sales: added.filter((sale) => candidates.some((candidate) => isFor(sale, candidate))),
          hasThisOne: earlier.length < candidates.length,
          earlier,
        };
        throw new Error('A sale does not tell its donation');
      },
    });
    return { sale };
  } catch (error) {
    if (possible) return { possible };
    throw error;
  }
}

/** The user has found the donation among the possible sales. */
export const forgetPendingDonations = (donation: IDonnation): unknown =>
  pendingDonations(donation).delete(NOTE_KEY);

/**
 * The user wants the donation sent in spite of these sales. They don't stand in the way of another try, and the earlier
 * donations count as settled.
 */
export async function excludeSales(
  donation: IDonnation,
  sales: IDonnationSummary[],
): Promise<void> {
  const note = findNote(donation);
  if (!note) return;
  const sent = note.sent.filter((earlier) => isSameDonation(earlier, donation));
  const otherSales = [...note.otherSales, ...sales.map(({ idVdaAssist }) => idVdaAssist)];
  await pendingDonations(donation).set(NOTE_KEY, { note: { sent, otherSales } });
}
