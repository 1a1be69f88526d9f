import {
  answerOf,
  type Doubts,
  type FormSubject,
  type From,
  keptDoubts,
  Unanswered,
  unsettled,
  write,
} from '@mobile/feature-kit';
import {
  DonnationsClient,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { clock, isSameCode, isSameName } from '@mobile/platform';

/** All that the device keeps of a donation until it is sent or given up. */
export const donationIn = (storeId: string): FormSubject => ({ storeId, subject: 'donation' });

/** The store's donations of late; nothing when they can't be had. */
export async function recentDonations(
  from: From,
  store: string,
): Promise<IDonnationSummary[] | undefined> {
  const { status, data } = await from(DonnationsClient).listDonnations(store);
  return status < 400 ? data : undefined;
}

/** As the ERP takes it. */
const orderOf = (donation: IDonnation): IDonnation => ({
  ...donation,
  products: donation.products.map((product) => ({
    ...product,
    quantity: product.quantity?.replaceAll(',', '.'),
  })),
});

/** The device's clock and that of the ERP differ by a little. */
const CLOCK_TOLERANCE = 5 * 60_000;

/** What went out, and how things stood before. */
interface Tried {
  donation: IDonnation;
  /** The sales that were there; none where they couldn't be read. */
  known?: string[];
  /** In milliseconds. Versions before this one didn't tell. */
  since?: number;
}

/** A donation as the ERP has it. */
export interface Registered {
  donation: IDonnation;
  sale: string;
}

/**
 * A sale that is new is that of the donation, if it is for the same people. Of several it is the first: those after it
 * are of others, who don't know about theirs either.
 */
export function findSale(
  { donation, known, since = Number.POSITIVE_INFINITY }: Tried,
  now: IDonnationSummary[],
): Registered | undefined {
  const isNew = ({ idVdaAssist, created_at }: IDonnationSummary) =>
    known ? !known.some((sale) => isSameCode(sale, idVdaAssist)) : Date.parse(created_at) >= since;
  const [first] = now
    .filter(
      (found) =>
        found.idVdaAssist &&
        isNew(found) &&
        isSameName(found.beneficiary, donation.beneficiaryName),
    )
    .sort((a, b) => Date.parse(a.created_at) - Date.parse(b.created_at) || 0);
  return first && { donation, sale: first.idVdaAssist };
}

/** Whether nothing was changed from one to the other. */
export const isSameDonation = (one?: IDonnation, other?: IDonnation): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

const SALE = 'sale';

type Sender = Pick<IDonnation, 'store' | 'userAD'>;

/** Whether the donation has arrived that somebody sent: who shares a phone has each one of their own. */
export function doubtsOf({ store, userAD }: Sender): Doubts & { clear(): Promise<void> } {
  const own = keptDoubts({ storeId: store, subject: `donation of ${userAD}` });
  /** Versions before this one had a single note for the whole store. */
  const common = keptDoubts(donationIn(store));
  const ownInCommon = () => {
    const doubt = common.get(SALE);
    return (doubt?.note as Tried | undefined)?.donation.userAD === userAD ? doubt : undefined;
  };
  async function clear() {
    await own.clear();
    if (ownInCommon()) await common.delete(SALE);
  }
  return { ...own, get: (key) => own.get(key) ?? ownInCommon(), delete: clear, clear };
}

/** Whether the sender has sent one of which nobody knows what has become. */
export const isUnanswered = (sender: Sender): boolean => doubtsOf(sender).get(SALE) !== undefined;

/** More than a store gives away in the days for which a donation may go unanswered. */
const REMEMBERED = 100;
const claimedIn = (store: string) => ({ ...donationIn(store), form: 'claimed sales' });
const claimed = (store: string) => (unsettled.find(claimedIn(store)) ?? []) as string[];

/** Whoever else waits for an answer on this phone must not take the sale for their own. */
export const claimSale = ({ donation: { store }, sale }: Registered): Promise<void> =>
  unsettled.keep(claimedIn(store), [...claimed(store), sale].slice(-REMEMBERED), []);

/** What became of a donation that was sent and not answered, by a list that was read since. */
export function findUnanswered(sender: Sender, now: IDonnationSummary[]): Registered | undefined {
  const doubt = doubtsOf(sender).get(SALE);
  const others = claimed(sender.store);
  return (
    doubt &&
    findSale(
      doubt.note as Tried,
      now.filter(({ idVdaAssist }) => !others.some((sale) => isSameCode(sale, idVdaAssist))),
    )
  );
}

/**
 * Gives what the ERP has: after a lost answer that is the donation as it was then.
 * @param before the store's sales up to now
 */
export function sendDonation(
  donation: IDonnation,
  before: IDonnationSummary[] | undefined,
): Promise<Registered> {
  const doubts = doubtsOf(donation);
  return write<Registered, Tried>({
    key: SALE,
    doubts,
    isOvertaken: { because: 'It replaces nothing that others have done' },
    note: () => ({
      donation,
      known: before?.map(({ idVdaAssist }) => idVdaAssist),
      since: clock.now().getTime() - CLOCK_TOLERANCE,
    }),
    async send(to) {
      const earlier = doubts.get(SALE)?.note as Tried;
      // None of the tries before had arrived by now: what turns up from here on is this one.
      await doubts.set(SALE, { note: { ...earlier, donation } });
      try {
        const sale = answerOf(await to(DonnationsClient).create(orderOf(donation)));
        if (!sale) throw new Error('The ERP gives no number');
        return { donation, sale: String(sale) };
      } catch (error) {
        if (!(error instanceof Unanswered)) await doubts.set(SALE, { note: earlier });
        throw error;
      }
    },
    async find(_, from) {
      const now = await recentDonations(from, donation.store);
      if (!now) throw new Error('The list of donations could not be read');
      return findUnanswered(donation, now);
    },
  });
}

function withNumber(text: string, sale: string): string {
  const number = Number.parseInt(sale, 10);
  return Number.isNaN(number) ? text : `${text} Número da Venda ${number}.`;
}

export const sentText = (sale: string): string => withNumber('Doação enviada com sucesso.', sale);

/** For a donation that was changed after it had got there unnoticed. */
export const changedText = (sale: string): string =>
  `${withNumber('A doação já estava registrada, sem as últimas alterações.', sale)} Antes de salvar novamente, deixe somente o que falta.`;
