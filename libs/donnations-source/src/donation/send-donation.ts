import {
  type ReadFrom,
  RefusedError,
  UnknownOutcomeError,
  unwrap,
  writeOnce,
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

/** A donation without an answer: the ERP may have made a sale of it. */
export interface LostDonation {
  beneficiaryName?: string;
  /** The store's sales before, if they are known. */
  salesBefore?: IDonnationSummary[];
  /** When the answer was given up, in milliseconds since the app was started. */
  at: number;
}

/**
 * The new sales for the beneficiary. The ERP's list tells neither their products nor who has made them, so they may be a
 * colleague's, and the user has to decide.
 */
export const findPossibleSales = (
  listed: IDonnationSummary[],
  { beneficiaryName, salesBefore }: LostDonation,
): IDonnationSummary[] =>
  listed.filter(
    ({ idVdaAssist, beneficiary, created_at }) =>
      idVdaAssist &&
      isSameName(beneficiary, beneficiaryName) &&
      (salesBefore
        ? !salesBefore.some((sale) => isSameCode(sale.idVdaAssist, idVdaAssist))
        : created_at >= clock.todayDateString()),
  );

/** Gives the number of the sale that the ERP makes of the donation. */
export const sendDonation = (donation: IDonnation): Promise<string> =>
  writeOnce(
    { because: 'Before another try, the user is asked about new sales' },
    async (writeTo) => {
      const answer = await writeTo(DonnationsClient).create(createOrder(donation));
      // The phone has reached nobody: a sale that is in the list later is a colleague's.
      if (answer.isUnsent) throw new RefusedError(answer);
      const sale = unwrap(answer);
      if (!sale) throw new UnknownOutcomeError('The answer names no sale');
      return String(sale);
    },
  );
