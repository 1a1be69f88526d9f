import {
  fetchOnce,
  fetchProduct,
  formDrafts,
  notify,
  scanProduct,
  useDraft,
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
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import { sentText } from '../donation/donation-texts';
import {
  claimSale,
  donationIn,
  doubtsOf,
  isUnanswered,
  type Registered,
} from '../donation/lost-donation';
import { donatedProduct } from '../donation/new-donation';
import { type Readings, withPricesOfToday } from '../donation/prices-of-today';
import { useOrderTypes } from './use-order-types';

/** The donation that is being made. Lies on the device until it is sent or given up. */
interface Work {
  donation?: IDonnation;
  /** The product that was just scanned and has no quantity yet. */
  product?: IDonnationProduct;
  /** When and by which code the products were scanned. Missing in what older versions kept. */
  readings?: Readings;
}

const PRODUCTS = '/tools/donnations/products';
const NOTHING: Work = {};
const NONE: IDonnationSummary[] = [];

function useDonations() {
  const { store, userAD, arePermissionsKnown, handleAnalytics } = useProfile();
  const storeId = store?.Loja.id;
  const subject = donationIn(storeId ?? '');
  const [work, setWork] = useDraft<Work>({ ...subject, form: 'donation' }, NOTHING);
  /**
   * Whether the donation was left behind by an app that was killed. The user then goes on with it or begins a new one.
   * What the device holds when the app starts is always such a donation.
   */
  const [isLeftBehind, setLeftBehind] = useState(true);
  const [donnationList, setDonnationList] = useState<IDonnationSummary[]>();
  // A newly chosen store must not show the donations of the last one.
  const [listedStore, setListedStore] = useState(storeId);
  if (listedStore !== storeId) {
    setListedStore(storeId);
    setDonnationList(undefined);
  }
  // A user without a store has no donations: the list is empty, not still loading.
  const hasNone = arePermissionsKnown && !(storeId && userAD);
  const scanner = useScanner();

  const setSelectPreCollection = useCallback(
    (donation: IDonnation) => setWork((now) => ({ ...now, donation })),
    [setWork],
  );
  /** Changes some members and leaves the others as they are by now: an answer may come while the user types. */
  const changeDonation = useCallback(
    (changes: Partial<IDonnation>) =>
      setWork((now) =>
        now.donation ? { ...now, donation: { ...now.donation, ...changes } } : now,
      ),
    [setWork],
  );
  /** Drops the old donation, with the note that it may have arrived, and begins with the new one if there is one. */
  const beginAnew = (donation?: IDonnation) => {
    void formDrafts.removeOwn(subject);
    void doubtsOf({ store: subject.storeId, userAD: userAD ?? '' }).clear();
    setWork(donation ? { donation } : NOTHING);
  };
  const setProduct = useCallback(
    (product?: IDonnationProduct) => setWork((now) => ({ ...now, product })),
    [setWork],
  );
  return {
    store,
    userAD,
    arePermissionsKnown,
    handleAnalytics,
    donnationList: hasNone ? NONE : donnationList,
    setDonnationList,
    ...useOrderTypes(userAD),
    selectPreCollection: work.donation,
    setSelectPreCollection,
    changeDonation,
    beginAnew,
    /** Ends the work on a donation that the ERP has. The page still shows it until `beginAnew`. */
    async finish(registered: Registered) {
      const { donation, sale } = registered;
      // This comes first: if the app is killed now, the donation must not be offered again.
      await formDrafts.removeOwn(subject);
      await claimSale(registered);
      // The next donation begins with these choices. If they can't be kept, the sale still counts.
      await SettingsClient.set('LAST_DONNATION', donation).catch(() => undefined);
      // By this name the analytics know a new donation.
      handleAnalytics('VERA_VADIZU_CREATE');
      notify('success', sentText(sale), { duration: 5 });
    },
    isLeftBehind,
    setLeftBehind,
    product: work.product,
    setProduct,
    /** Renews the prices, unless the ERP may have the donation already: a second try must send the same. */
    async withPricesOfToday(donation: IDonnation): Promise<IDonnation> {
      if (!store || isUnanswered(donation)) return donation;
      const renewed = await fetchOnce({ because: 'The donation is sent at once' }, (readFrom) =>
        withPricesOfToday(readFrom, donation, work.readings ?? {}, store.Loja),
      );
      setSelectPreCollection(renewed);
      return renewed;
    },
    /** @param backToHere the scanner was opened by the products page, and returns to it */
    handleScan(backToHere?: boolean) {
      if (!store || !work.donation) return;
      const { Loja } = store;
      scanProduct(scanner, {
        route: backToHere ? undefined : PRODUCTS,
        lookup: (code) =>
          fetchOnce(
            { because: 'The prices are asked for again when the donation is sent' },
            (readFrom) => fetchProduct(readFrom, Loja, code, scanner.handleError),
          ),
        toData(found, code) {
          const product = donatedProduct(found);
          const reading = { code, at: clock.now().toISOString() };
          void setWork((now) => ({
            ...now,
            product,
            readings: { ...now.readings, [product.sku]: reading },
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

/** What the pages of this module share: the donation that is being made, and the list of those that were. */
export const useDonnation = () => ({ ...useContext(DonationsContext) });
