import { type deliverOnce, Unanswered } from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';

/** The store's donations of late; nothing when they can't be had. */
export async function recentDonations(store: string): Promise<IDonnationSummary[] | undefined> {
  const { status, data } = await DonnationsClient.listDonnations(store);
  if (status >= 400) return undefined;
  return Array.isArray(data) ? data.filter(Boolean) : [];
}

async function create(donation: IDonnation): Promise<string> {
  const products = donation.products.map((product) => ({
    ...product,
    quantity: product.quantity?.replaceAll(',', '.'),
  }));
  const { status, data, message } = await DonnationsClient.create({ ...donation, products });
  if (status === 504) throw new Unanswered(message);
  if (status >= 400 || !data) throw new Error(message);
  return String(data);
}

const isSame = (a = '', b = '') => a.trim().toLowerCase() === b.trim().toLowerCase();

/** Gives the sale's number. @param known the donations that were there before the first try */
export const sendDonation = (
  deliver: ReturnType<typeof deliverOnce>,
  donation: IDonnation,
  known: IDonnationSummary[],
): Promise<string> =>
  deliver({
    key: JSON.stringify(donation),
    send: () => create(donation),
    async find() {
      const numbers = new Set(known.map(({ idVdaAssist }) => idVdaAssist));
      const now = (await recentDonations(donation.store)) ?? [];
      return now.find(
        ({ idVdaAssist, beneficiary }) =>
          !numbers.has(idVdaAssist) && isSame(beneficiary, donation.beneficiaryName),
      )?.idVdaAssist;
    },
  });

export function sentText(sale: string): string {
  const number = Number.parseInt(sale, 10);
  const text = 'Doação enviada com sucesso.';
  return Number.isNaN(number) ? text : `${text} Número da Venda ${number}.`;
}
