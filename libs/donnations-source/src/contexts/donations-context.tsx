import { formDrafts, scanProduct, useDraft } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IDonnation,
  type IDonnationProduct,
  type IDonnationSummary,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { donatedProduct } from '../donation/new-donation';
import { useOrderTypes } from './use-order-types';

/** Lies on the device until it is sent or given up. */
interface Work {
  donation?: IDonnation;
  /** What was scanned and has no quantity yet. */
  product?: IDonnationProduct;
}

const PRODUCTS = '/tools/donnations/products';
const NOTHING: Work = {};

function useDonations() {
  const { store, userAD, handleAnalytics } = useProfile();
  const storeId = store?.Loja.id;
  const subject = { storeId: storeId ?? '', subject: 'donation' };
  const [work, setWork] = useDraft<Work>({ ...subject, form: 'donation' }, NOTHING);
  /** What an app that was killed has left behind, until the user goes on with it or begins anew. */
  const [isLeftBehind, setLeftBehind] = useState(work.donation?.userAD === userAD);
  const [donnationList, setDonnationList] = useState<IDonnationSummary[]>();
  const scanner = useScanner();

  // Who leaves the module has given the donation up.
  const leave = useRef(subject);
  leave.current = subject;
  useEffect(() => () => void formDrafts.drop(leave.current), []);

  const setSelectPreCollection = useCallback(
    (donation?: IDonnation) => setWork((now) => ({ ...now, donation })),
    [setWork],
  );
  const setProduct = useCallback(
    (product?: IDonnationProduct) => setWork((now) => ({ ...now, product })),
    [setWork],
  );
  return {
    store,
    userAD,
    handleAnalytics,
    donnationList,
    setDonnationList,
    ...useOrderTypes(userAD),
    selectPreCollection: work.donation,
    setSelectPreCollection,
    isLeftBehind,
    setLeftBehind,
    product: work.product,
    setProduct,
    /** @param backToHere the products page itself asks */
    handleScan(backToHere?: boolean) {
      if (!store || !work.donation) return;
      const { id, erp, material_consult } = store.Loja;
      scanProduct(scanner, {
        route: backToHere ? undefined : PRODUCTS,
        lookup: (value, handleError) =>
          MaterialClient.fetch({
            store: id,
            erp,
            material_consult,
            value,
            params: { handleError },
          }),
        toData: (found) => found && setProduct(donatedProduct(found)),
      });
    },
  };
}

const DonationsContext = createContext({} as ReturnType<typeof useDonations>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <DonationsContext value={useDonations()}>{children}</DonationsContext>
);

export const useDonnation = () => ({ ...useContext(DonationsContext) });
