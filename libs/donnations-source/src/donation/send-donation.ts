import {
  type ReadFrom,
  RefusedError,
  storedPendingWrites,
  unwrap,
  write,
} from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { isSameCode, isSameName } from '@mobile/platform';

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

/** The user's donations without an answer: by beneficiary, the numbers of the sales that can't be this donation. */
const pendingDonations = ({ store, userAD }: IDonnation) =>
  storedPendingWrites({ storeId: store, subject: `donation of ${userAD}` });

/**
 * The ERP makes a sale of each donation. `sale` is its number. After a lost answer, `possibleSales` are new ones for the
 * same beneficiary. The list tells neither their products nor who has made them, so they may be a colleague's, and the
 * user has to decide.
 */
type Outcome = { sale: string } | { possibleSales: string[] };

/** @param listed the store's donations before this one, as far as they are known */
export async function sendDonation(
  donation: IDonnation,
  listed: IDonnationSummary[] = [],
): Promise<Outcome> {
  let possibleSales: string[] = [];
  try {
    const sale = await write<string, string[]>({
      retryKey: donation.beneficiaryId,
      pendingWrites: pendingDonations(donation),
      hasConflict: { skippedBecause: 'A donation replaces nothing that others have done' },
      note: () => listed.map(({ idVdaAssist }) => idVdaAssist),
      async send(writeTo) {
        const answer = await writeTo(DonnationsClient).create(createOrder(donation));
        // The phone has reached nobody: a sale that is in the list later is a colleague's.
        if (answer.isUnsent) throw new RefusedError(answer);
        const number = unwrap(answer);
        if (!number) throw new Error('An answer without a number counts as a refusal');
        return String(number);
      },
      async findSent(otherSales, readFrom) {
        const found = await fetchRecentDonations(readFrom, donation.store);
        if (!found) throw new Error('The list of donations could not be read');
        possibleSales = found
          .filter(({ beneficiary }) => isSameName(beneficiary, donation.beneficiaryName))
          .map(({ idVdaAssist }) => idVdaAssist)
          .filter((sale) => sale && !otherSales.some((other) => isSameCode(other, sale)));
        if (possibleSales.length > 0) throw new Error('A sale does not tell its donation');
        return undefined;
      },
    });
    return { sale };
  } catch (error) {
    if (possibleSales.length > 0) return { possibleSales };
    throw error;
  }
}

/** The user has found the donation among the possible sales. */
export const forgetPendingDonation = (donation: IDonnation): unknown =>
  pendingDonations(donation).delete(donation.beneficiaryId);

/** The user says that these sales are other donations: they don't stand in the way of another try. */
export async function excludeSales(donation: IDonnation, sales: string[]): Promise<void> {
  const pending = pendingDonations(donation);
  const otherSales = (pending.get(donation.beneficiaryId)?.note ?? []) as string[];
  await pending.set(donation.beneficiaryId, { note: [...otherSales, ...sales] });
}
