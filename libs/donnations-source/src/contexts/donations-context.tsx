import {
  fetchOnce,
  fetchProduct,
  formDrafts,
  notify,
  scanProduct,
  useDraft,
  useReadonlyContext,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IDonnation,
  type IDonnationProduct,
  type IDonnationSummary,
  SettingsClient,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useCallback, useState } from 'react';
import { createProductLine } from '../donation/create-donation';
import { sentText } from '../donation/donation-texts';
import {
  donationSubject,
  getPendingWrites,
  hasPendingDonation,
  markSaleAsTaken,
  type RegisteredDonation,
} from '../donation/pending-donation';
import { refreshPrices, type Scans } from '../donation/refresh-prices';
import { useOrderTypes } from './use-order-types';

/** Lies on the device until it is sent or given up. */
interface DonationDraft {
  donation?: IDonnation;
  /** Just scanned, without a quantity yet. */
  product?: IDonnationProduct;
  /** When and by which code the products were scanned. Missing in what older versions kept. */
  readings?: Scans;
}

const PRODUCTS_PATH = '/tools/donnations/products';
const NOTHING: DonationDraft = {};
const NONE: IDonnationSummary[] = [];

function useDonations() {
  const { store, userAD, arePermissionsKnown, handleAnalytics } = useProfile();
  const storeId = store?.Loja.id;
  const subject = donationSubject(storeId ?? '');
  const [draft, setDraft] = useDraft<DonationDraft>({ ...subject, form: 'donation' }, NOTHING);
  /**
   * A killed app has left the donation on the device, as always when the app starts, or no answer came when it was
   * sent.
   */
  const [canResume, setCanResume] = useState(true);
  const [donnationList, setDonnationList] = useState<IDonnationSummary[]>();
  const [listedStore, setListedStore] = useState(storeId);
  if (listedStore !== storeId) {
    setListedStore(storeId);
    setDonnationList(undefined);
  }
  // Without a store the list is empty, not still loading.
  const hasNone = arePermissionsKnown && !(storeId && userAD);
  const scanner = useScanner();

  const setSelectPreCollection = useCallback(
    (donation: IDonnation) => setDraft((now) => ({ ...now, donation })),
    [setDraft],
  );
  /** Changes some members and leaves the others as they are by now: an answer may come during typing. */
  const changeDonation = useCallback(
    (changes: Partial<IDonnation>) =>
      setDraft((now) =>
        now.donation ? { ...now, donation: { ...now.donation, ...changes } } : now,
      ),
    [setDraft],
  );
  /** Drops the old donation, with the note that it may have arrived, and begins with the new one, if any. */
  const startOver = (donation?: IDonnation) => {
    void formDrafts.removeForUser(subject);
    void getPendingWrites({ store: subject.storeId, userAD: userAD ?? '' }).clear();
    setDraft(donation ? { donation } : NOTHING);
  };
  const setProduct = useCallback(
    (product?: IDonnationProduct) => setDraft((now) => ({ ...now, product })),
    [setDraft],
  );
  return {
    store,
    userAD,
    arePermissionsKnown,
    handleAnalytics,
    donnationList: hasNone ? NONE : donnationList,
    setDonnationList,
    ...useOrderTypes(userAD),
    /** The donation that is being made. */
    selectPreCollection: draft.donation,
    setSelectPreCollection,
    changeDonation,
    startOver,
    /** For a donation that the ERP has. The page still shows it until `startOver`. */
    async noteAsRegistered(registered: RegisteredDonation) {
      const { donation, sale } = registered;
      // First: if the app is killed now, the donation must not be offered again.
      await formDrafts.removeForUser(subject);
      await markSaleAsTaken(registered);
      // The next donation begins with these choices. If they can't be kept, this one is registered all the same.
      await SettingsClient.set('LAST_DONNATION', donation).catch(() => undefined);
      // By this name the analytics know a new donation.
      handleAnalytics('VERA_VADIZU_CREATE');
      notify('success', sentText(sale), { duration: 5 });
    },
    canResume,
    setCanResume,
    product: draft.product,
    setProduct,
    /** Refreshes the prices, unless the ERP may have the donation already: a second try must send the same. */
    async refreshPrices(donation: IDonnation): Promise<IDonnation> {
      if (!store || hasPendingDonation(donation)) return donation;
      const refreshed = await fetchOnce({ because: 'The donation is sent at once' }, (readFrom) =>
        refreshPrices(readFrom, donation, draft.readings ?? {}, store.Loja),
      );
      setSelectPreCollection(refreshed);
      return refreshed;
    },
    /** @param options.backToHere the scanner was opened by the products page, and returns to it */
    handleScan({ backToHere = false } = {}) {
      if (!store || !draft.donation) return;
      const { Loja } = store;
      scanProduct(scanner, {
        route: backToHere ? undefined : PRODUCTS_PATH,
        lookup: (code) =>
          fetchOnce(
            { because: 'The prices are asked for again when the donation is sent' },
            (readFrom) => fetchProduct(readFrom, Loja, code, scanner.handleError),
          ),
        // Gives nothing to the page that opens: it reads the draft.
        toData(found, code) {
          const product = createProductLine(found);
          const scan = { code, at: clock.now().toISOString() };
          void setDraft((now) => ({
            ...now,
            product,
            readings: { ...now.readings, [product.sku]: scan },
          }));
        },
      });
    },
  };
}

const DonationsContext = createContext({} as ReturnType<typeof useDonations>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <DonationsContext value={useDonations()}>{children}</DonationsContext>
);

/** The donation that is being made, and the list of those that were. */
export const useDonnation = () => useReadonlyContext(DonationsContext);
