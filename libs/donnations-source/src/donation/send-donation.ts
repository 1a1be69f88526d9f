import {
  type ReadFrom,
  RefusedError,
  UnknownOutcomeError,
  unwrap,
  write,
} from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import {
  CLOCK_TOLERANCE_MS,
  findPendingDonation,
  getPendingWrites,
  type RegisteredDonation,
  type SendNote,
  WRITE_KEY,
} from './pending-donation';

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

/**
 * Sends a donation once. If an earlier try got no answer, the ERP's list is searched for that try first. If the list
 * has it, nothing is sent, and the result holds the donation as it was then: the user may have changed it since.
 *
 * @param before the store's donations up to now, if they could be read
 */
export function sendDonation(
  donation: IDonnation,
  before: IDonnationSummary[] | undefined,
): Promise<RegisteredDonation> {
  const pendingWrites = getPendingWrites(donation);
  return write<RegisteredDonation, SendNote>({
    retryKey: WRITE_KEY,
    pendingWrites,
    hasConflict: { skippedBecause: 'A donation replaces nothing that others have done' },
    note: () => ({
      donation,
      known: before?.map(({ idVdaAssist }) => idVdaAssist), // sales that can't be this donation
      since: clock.now().getTime() - CLOCK_TOLERANCE_MS,
    }),
    async send(writeTo) {
      // `write` has kept it just now, or before an earlier try, with the donation as it was then.
      const keptNote = pendingWrites.get(WRITE_KEY)?.note as SendNote;
      // `write` has just seen that the list has no earlier try. A new sale from here on is taken for this version.
      await pendingWrites.set(WRITE_KEY, { note: { ...keptNote, donation } });
      try {
        const answer = await writeTo(DonnationsClient).create(createOrder(donation));
        // The phone has reached nobody: a sale that is in the list later is a colleague's.
        if (answer.isUnsent) throw new RefusedError(answer);
        const sale = unwrap(answer); // its number: the ERP makes a sale of each donation
        if (!sale) throw new Error('An answer without a number counts as a refusal');
        return { donation, sale: String(sale) };
      } catch (error) {
        // This version was refused. An earlier one may have been slow to arrive, and still come into the list. If there
        // was none, `write` then drops the note.
        if (!(error instanceof UnknownOutcomeError))
          await pendingWrites.set(WRITE_KEY, { note: keptNote });
        throw error;
      }
    },
    async findSent(_, readFrom) {
      const listed = await fetchRecentDonations(readFrom, donation.store);
      if (!listed) throw new Error('The list of donations could not be read');
      return findPendingDonation(donation, listed);
    },
  });
}
