import {
  askOnce,
  formDrafts,
  notify,
  readProduct,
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
import { donatedProduct } from '../donation/new-donation';
import { type Readings, withPricesOfToday } from '../donation/prices-of-today';
import {
  claimSale,
  donationIn,
  doubtsOf,
  isUnanswered,
  type Registered,
  sentText,
} from '../donation/send-donation';
import { useOrderTypes } from './use-order-types';

/** Lies on the device until it is sent or given up. */
interface Work {
  donation?: IDonnation;
  /** What was scanned and has no quantity yet. */
  product?: IDonnationProduct;
  /** Versions before this one kept none. */
  readings?: Readings;
}

const PRODUCTS = '/tools/donnations/products';
const NOTHING: Work = {};
const NONE: IDonnationSummary[] = [];

function useDonations() {
  const { store, userAD, areRightsKnown, handleAnalytics } = useProfile();
  const storeId = store?.Loja.id;
  const subject = donationIn(storeId ?? '');
  const [work, setWork] = useDraft<Work>({ ...subject, form: 'donation' }, NOTHING);
  /** What an app that was killed has left behind, until the user goes on with it or begins anew. */
  const [isLeftBehind, setLeftBehind] = useState(true);
  const [donnationList, setDonnationList] = useState<IDonnationSummary[]>();
  const [listedStore, setListedStore] = useState(storeId);
  if (listedStore !== storeId) {
    setListedStore(storeId);
    setDonnationList(undefined);
  }
  // Who has no store has no donations to wait for.
  const hasNone = areRightsKnown && !(storeId && userAD);
  const scanner = useScanner();

  const setSelectPreCollection = useCallback(
    (donation: IDonnation) => setWork((now) => ({ ...now, donation })),
    [setWork],
  );
  /** For what comes late: the user may have gone on with the donation meanwhile. */
  const changeDonation = useCallback(
    (changes: Partial<IDonnation>) =>
      setWork((now) =>
        now.donation ? { ...now, donation: { ...now.donation, ...changes } } : now,
      ),
    [setWork],
  );
  /** With the old donation goes the doubt whether it has arrived. */
  const beginAnew = (donation?: IDonnation) => {
    void formDrafts.drop(subject);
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
    handleAnalytics,
    donnationList: hasNone ? NONE : donnationList,
    setDonnationList,
    ...useOrderTypes(userAD),
    selectPreCollection: work.donation,
    setSelectPreCollection,
    changeDonation,
    beginAnew,
    /** For a donation that the ERP has. It stays on screen until the user has been led away. */
    async finish(registered: Registered) {
      const { donation, sale } = registered;
      // First of all: an app that is killed now must not offer it again.
      await formDrafts.drop(subject);
      await claimSale(registered);
      // The sale stands, whatever becomes of the note for the next one.
      await SettingsClient.set('LAST_DONNATION', donation).catch(() => undefined);
      handleAnalytics('VERA_VADIZU_CREATE');
      notify('success', sentText(sale), { duration: 5 });
    },
    isLeftBehind,
    setLeftBehind,
    product: work.product,
    setProduct,
    /** Nothing else may go out for a donation that the ERP may have. */
    async withPricesOfToday(donation: IDonnation): Promise<IDonnation> {
      if (!store || isUnanswered(donation)) return donation;
      const now = await askOnce({ because: 'The donation is sent at once' }, (from) =>
        withPricesOfToday(from, donation, work.readings ?? {}, store.Loja),
      );
      setSelectPreCollection(now);
      return now;
    },
    /** @param backToHere the products page itself asks */
    handleScan(backToHere?: boolean) {
      if (!store || !work.donation) return;
      const { Loja } = store;
      scanProduct(scanner, {
        route: backToHere ? undefined : PRODUCTS,
        lookup: (code) =>
          askOnce({ because: 'Whoever sends the donation asks for its prices again' }, (from) =>
            readProduct(from, Loja, code, scanner.handleError),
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

export const useDonnation = () => ({ ...useContext(DonationsContext) });
