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
import { clock, isSameCode, isSameName } from '@mobile/platform';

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

/** Lies on the device until it is known what became of the user's last donation. */
interface PendingNote {
  /** The donation without an answer, as it was sent. The user may have changed something since. */
  sent: IDonnation;
  /** The store's date then, "YYYY-MM-DD". */
  day: string;
  /** The numbers of the sales that can't be it. */
  otherSales: string[];
}

/** There is one note for each user: whoever corrects the beneficiary or a product means the same goods. */
const NOTE_KEY = 'donation';
const pendingDonation = ({ store, userAD }: IDonnation) =>
  storedPendingWrites({ storeId: store, subject: `donation of ${userAD}` });

export const forgetPendingDonation = (donation: IDonnation): unknown =>
  pendingDonation(donation).delete(NOTE_KEY);

/** Whether the user has changed nothing. Prices may have changed by themselves. */
function isSame(one: IDonnation, other: IDonnation): boolean {
  const [a, b] = [one, other].map((donation) =>
    JSON.stringify(donation, (member, value) => (member === 'price_current' ? undefined : value)),
  );
  return a === b;
}

/**
 * After a lost answer, the ERP has new sales for the same beneficiary. The list tells neither their products nor who has
 * made them, so they may be a colleague's, and the user has to decide.
 */
export interface PossibleSales {
  sales: IDonnationSummary[];
  /** The donation that got no answer, if the user has changed it since. */
  earlier?: IDonnation;
  /** The numbers of all sales that can't be the donation if the user wants it sent. */
  otherSales: string[];
}

/** The ERP makes a sale of each donation. `sale` is its number. */
type Outcome = { sale: string } | { possible: PossibleSales };

/** @param knownSales the numbers of the store's sales before this donation, as far as they are known */
export async function sendDonation(
  donation: IDonnation,
  knownSales: string[] = [],
): Promise<Outcome> {
  const pendingWrites = pendingDonation(donation);
  const today = clock.todayDateString();
  let earlierNote = pendingWrites.get(NOTE_KEY)?.note as PendingNote | undefined;
  // What differs on the next day is a new donation, and doesn't wait for the list.
  if (earlierNote && earlierNote.day !== today && !isSame(earlierNote.sent, donation)) {
    await pendingWrites.delete(NOTE_KEY);
    earlierNote = undefined;
  }
  const otherSales = earlierNote?.otherSales ?? knownSales;
  const thisNote: PendingNote = { sent: donation, day: today, otherSales };
  /** What may be in the ERP's list by now. */
  let pending = earlierNote ?? thisNote;
  let possible: PossibleSales | undefined;
  try {
    const sale = await write<string, PendingNote>({
      retryKey: NOTE_KEY,
      pendingWrites,
      hasConflict: { skippedBecause: 'A donation replaces nothing that others have done' },
      note: () => thisNote,
      async send(writeTo) {
        // `findSent` has just seen that the earlier donation isn't in the list.
        pending = thisNote;
        if (earlierNote) await pendingWrites.set(NOTE_KEY, { note: thisNote });
        try {
          const answer = await writeTo(DonnationsClient).create(createOrder(donation));
          // The phone has reached nobody: a sale that is in the list later is a colleague's.
          if (answer.isUnsent) throw new RefusedError(answer);
          const number = unwrap(answer);
          if (!number) throw new UnknownOutcomeError('The answer names no sale');
          return String(number);
        } catch (error) {
          // The earlier one may still arrive. If there is none, `write` drops the note.
          if (earlierNote && !(error instanceof UnknownOutcomeError))
            await pendingWrites.set(NOTE_KEY, { note: earlierNote });
          throw error;
        }
      },
      async findSent(_, readFrom) {
        const found = await fetchRecentDonations(readFrom, donation.store);
        if (!found) throw new Error('The list of donations could not be read');
        const { sent, day } = pending;
        const sales = found.filter(
          ({ idVdaAssist, beneficiary, created_at }) =>
            idVdaAssist &&
            isSameName(beneficiary, sent.beneficiaryName) &&
            !otherSales.some((other) => isSameCode(other, idVdaAssist)) &&
            // The list may not have been there before the donation went out.
            !(created_at && created_at < day),
        );
        if (sales.length === 0) return undefined;
        possible = {
          sales,
          earlier: isSame(sent, donation) ? undefined : sent,
          otherSales: [...otherSales, ...sales.map(({ idVdaAssist }) => idVdaAssist)],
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
