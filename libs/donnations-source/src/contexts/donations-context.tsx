import {
  fetchOnce,
  fetchProduct,
  rememberPage,
  scanProduct,
  useReadonlyContext,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type {
  IDonnation,
  IDonnationProduct,
  IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useCallback, useState } from 'react';
import { createProductLine } from '../donation/create-donation';
import { findPossibleSales, type LostDonation } from '../donation/send-donation';
import { useOrderTypes } from './use-order-types';

const PRODUCTS_PATH = '/tools/donnations/products';
const NONE: IDonnationSummary[] = [];

interface Sales {
  donnationList?: IDonnationSummary[];
  lost?: LostDonation;
}

function useDonations() {
  const { store, userAD, arePermissionsKnown, handleAnalytics } = useProfile();
  const storeId = store?.Loja.id;
  const [donation, setDonation] = useState<IDonnation>();
  const [product, setProduct] = useState<IDonnationProduct>();
  /** A donation without an answer takes the list's place, and stays until a new list shows what became of it. */
  const [{ donnationList, lost }, setSales] = useState<Sales>({});
  const [listedStore, setListedStore] = useState(storeId);
  if (listedStore !== storeId) {
    setListedStore(storeId);
    setSales({});
  }
  // Without a store the list is empty, not still loading.
  const hasNone = arePermissionsKnown && !(storeId && userAD);
  const scanner = useScanner();

  /** Changes some members and leaves the others as they are by now: an answer may come during typing. */
  const changeDonation = useCallback(
    (changes: Partial<IDonnation>) => setDonation((now) => now && { ...now, ...changes }),
    [],
  );
  return {
    store,
    userAD,
    arePermissionsKnown,
    handleAnalytics,
    donnationList: hasNone ? NONE : donnationList,
    setDonnationList: (list?: IDonnationSummary[]) =>
      setSales(({ lost }) => {
        // While the list has no sale for it, the ERP may still be making one.
        const isOpen = list && lost && findPossibleSales(list, lost).length === 0;
        return { donnationList: list, lost: isOpen ? lost : undefined };
      }),
    lost,
    setLost: (donation: LostDonation) => setSales({ lost: donation }),
    ...useOrderTypes(userAD),
    /** The donation that is being made. */
    selectPreCollection: donation,
    setSelectPreCollection: setDonation,
    changeDonation,
    /** Just scanned, without a quantity yet. */
    product,
    setProduct,
    /** @param options.backToHere the scanner was opened by the products page, and returns to it */
    handleScan({ backToHere = false } = {}) {
      if (!store || !donation) return;
      const { Loja } = store;
      scanProduct(scanner, {
        route: backToHere ? undefined : PRODUCTS_PATH,
        // Gives nothing to the page that opens: it reads the context.
        async lookup(code) {
          const isHere = rememberPage();
          const found = await fetchOnce(
            { because: 'A donation keeps the prices with which its products were scanned' },
            (readFrom) => fetchProduct(readFrom, Loja, code, scanner.handleError),
          );
          if (isHere()) setProduct(createProductLine(found));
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
