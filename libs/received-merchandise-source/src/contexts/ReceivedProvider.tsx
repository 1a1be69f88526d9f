import { useReadonlyContext, useSharedState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { HeaderTag } from '@team_tovi/kelpa';
import { createContext, type ReactNode, useMemo, useState } from 'react';
import { EarlierCountModal } from '../components/EarlierCountModal';
import { uncountedItems } from '../count/uncounted-items';
import { compareWithInvoice } from '../invoice/joined-lines';
import { receiptList } from '../list/receipt-list';
import { _translate } from '../texts';
import { useDecision } from './use-decision';
import { useInvoice } from './use-invoice';
import { useProducts } from './use-products';
import { useReasons } from './use-reasons';

function useReceivedState() {
  const { store, userPerm, userAD, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id ?? '';
  const mainStoreId = userPerm.userDefinition.defaultStore?.id ?? '';
  const invoice = useInvoice(storeId, mainStoreId);
  const { items } = invoice;

  const { countedProducts: records, earlierCountStatus } = useSharedState(receiptList.state);
  const newestFirst = useMemo(() => compareWithInvoice(records, items), [records, items]);
  /** The counted list's order: `more` has the newest record first, `less` the oldest. */
  const [methodFilter, setMethodFilter] = useState({ more: true, less: false });
  const countedProducts = useMemo(
    () => (methodFilter.more ? newestFirst : [...newestFirst].reverse()),
    [newestFirst, methodFilter],
  );
  const prodsNotCounted = useMemo(() => uncountedItems(items, newestFirst), [items, newestFirst]);

  const decision = useDecision(invoice, { countedProducts, prodsNotCounted }, userAD);
  const tagStore: HeaderTag[] = [
    { text: storeId, type: 'text' },
    { text: _translate('RM_LABEL'), type: 'text' },
  ];
  return {
    ...invoice,
    ...useProducts(storeId, items),
    ...useReasons(),
    ...decision,
    countedProducts,
    earlierCountStatus,
    prodsNotCounted,
    methodFilter,
    setMethodFilter,
    tagStore,
    storeId,
    userAD,
    /** The search waits for the user's main store: it refuses to work while another store is chosen. */
    isStoreKnown: arePermissionsKnown,
  };
}

const ReceivedContext = createContext({} as ReturnType<typeof useReceivedState>);

export function ReceivedProvider({ children }: { children: ReactNode }) {
  const state = useReceivedState();
  return (
    <ReceivedContext value={state}>
      {children}
      {/* Asks whether to decide an invoice whose earlier count can't be loaded. */}
      <EarlierCountModal onAnswer={state.answerEarlierCount} />
    </ReceivedContext>
  );
}

/** What the screens share while the user is among them. */
export const useReceivedMerchandiseContext = () => useReadonlyContext(ReceivedContext);
