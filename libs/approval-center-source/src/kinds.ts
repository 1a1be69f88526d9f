import accountability from '@mobile/approval-accountability-implementation';
import fb60Invoices from '@mobile/approval-fb60-implementation';
import type { FetchMode, LoadStatus } from '@mobile/approval-kind';
import paymentProposals from '@mobile/approval-payment-proposal-implementation';
import maintenance from '@mobile/approval-purchase-maintenance-implementation';
import purchaseOrders from '@mobile/approval-purchase-order-implementation';
import requisitions from '@mobile/approval-purchase-requisition-implementation';
import retailOrders from '@mobile/approval-retail-source';
import wholesaleSales from '@mobile/approval-sales-source';
import { isModuleAvailable } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import { type BucketKey, permissionsForBuckets, type Tasks } from '@mobile/task-center-source';
import { FICO, RETAIL, SSC } from './services';

/** What `useApproval` calls the counts. Other modules know them by these names: `fbPending` counts the kind fb60. */
export type CountName =
  | 'salesPending'
  | 'retailPending'
  | 'accPending'
  | 'prPending'
  | 'fbPending'
  | 'poPending'
  | 'ppPending'
  | 'pmPending'
  | 'stockAdjustPending'
  | 'AEAPending'
  | 'muhPending';

/** What `useApproval` calls the flags that a kind's number is still being loaded. */
export type FlagName =
  | 'salesLoading'
  | 'retailLoading'
  | 'accLoading'
  | 'prLoading'
  | 'fbLoading'
  | 'poLoading'
  | 'ppLoading'
  | 'pmLoading'
  | 'stockAdjusLoading'
  | 'AEALoading'
  | 'muhLoading';

/** What the counts depend on: the user's store and rights, and the tasks of that store. */
export interface CenterFacts
  extends Pick<Profile, 'store' | 'findUserProfile' | 'hasPermByName'>,
    Pick<Tasks, 'taskCenter' | 'tasksMissing'> {
  /** Until the rights were checked, the user seems to have none. */
  arePermissionsKnown: boolean;
}

interface CardFace {
  title: string;
  symbol: string;
  /** The card's members in what `useApproval` gives. */
  count: CountName;
  loading: FlagName;
}

/** A card of the approval center: one kind of approvals, and how what waits of it is counted and asked for. */
export interface KindCard extends CardFace {
  path: string;
  /** The service lists what waits in the chosen store alone. */
  isOfStore?: boolean;
  /** The route state with which the list is opened: it shows the approvals of this user. */
  state?(userAD?: string): { userAD?: string };
  /** Counts what the device knows, without asking any service. */
  look(facts: CenterFacts): Promise<{ waiting: number; standing: LoadStatus | 'loading' }>;
  refresh(userAD: string, facts: CenterFacts, asking: FetchMode): unknown;
}

interface Documents extends CardFace {
  module: {
    defaultPath: string;
    pendings(): Promise<unknown[]>;
    standing(): Promise<LoadStatus>;
    /** The id of the store that the kept list is of. Only kinds whose service lists one store alone have this. */
    store?(): Promise<string | undefined>;
  };
  refresh: KindCard['refresh'];
}

/** The card of a kind of documents or orders, which has a list of its own on the device. */
const documents = ({ module, ...card }: Documents): KindCard => ({
  ...card,
  path: module.defaultPath,
  isOfStore: module.store !== undefined,
  state: (userAD) => ({ userAD }),
  async look({ store }) {
    const here = store?.Loja.id;
    const listedFor = await module.store?.();
    const { length } = await module.pendings();
    const standing = await module.standing();
    if (!module.store || !here || listedFor === here) return { waiting: length, standing };
    // The list of the store that was left stays on the device until the service has listed this one. Older versions
    // kept a list without its store: that one is counted.
    const waiting = listedFor ? 0 : length;
    return { waiting, standing: standing === 'loaded' ? 'idle' : standing };
  },
});

interface TaskApprovals extends CardFace {
  path: string;
  bucket: BucketKey;
  /** Whether the user is one of those who approve them. */
  isFor(facts: CenterFacts): boolean;
}

/** The card of tasks that wait for an approval. The task center loads them; the card only counts them. */
const tasks = ({ bucket, isFor, ...card }: TaskApprovals): KindCard => {
  const mayBeFor = (facts: CenterFacts) => !facts.arePermissionsKnown || isFor(facts);
  const missingOf = (facts: CenterFacts) =>
    isModuleAvailable(card.path) && mayBeFor(facts) ? facts.tasksMissing : undefined;
  return {
    ...card,
    async look(facts) {
      const missing = missingOf(facts);
      // Until the tasks are there, the buckets may hold those of another store.
      if (missing) return { waiting: 0, standing: standingOf(missing) };
      const waiting = isModuleAvailable(card.path) ? facts.taskCenter?.[bucket]?.tasks.length : 0;
      return { waiting: waiting ?? 0, standing: 'loaded' };
    },
    refresh(_, facts) {
      const missing = missingOf(facts);
      if (missing && !missing.areLoading) missing.load();
    },
  };
};

function standingOf({ areLoading, areNotRequested }: NonNullable<Tasks['tasksMissing']>) {
  if (areLoading) return 'loading';
  return areNotRequested ? 'idle' : 'failed';
}

/** The cards of the approval center, in their order. */
export const KINDS: KindCard[] = [
  documents({
    title: 'Vendas Atacado',
    symbol: 'replacement-neutral',
    count: 'salesPending',
    loading: 'salesLoading',
    module: wholesaleSales,
    refresh: (userAD, { store }, asking) =>
      wholesaleSales.initModule(userAD, store?.Loja.id, RETAIL, asking),
  }),
  documents({
    title: 'Pedido Retail',
    symbol: 'load-request-neutral',
    count: 'retailPending',
    loading: 'retailLoading',
    module: retailOrders,
    refresh: (userAD, _, asking) => retailOrders.initModule(userAD, RETAIL, asking),
  }),
  documents({
    title: 'Prestação de Contas',
    symbol: 'cyclical-inventory-neutral',
    count: 'accPending',
    loading: 'accLoading',
    module: accountability,
    refresh: (userAD, _, asking) => accountability.initModule(userAD, FICO, asking),
  }),
  documents({
    title: 'Requisição de Compra',
    symbol: 'customers-bag-neutral',
    count: 'prPending',
    loading: 'prLoading',
    module: requisitions,
    refresh: (userAD, _, asking) => requisitions.initModule(userAD, FICO, asking),
  }),
  documents({
    title: 'Contas a Pagar (FB60)',
    symbol: 'user-sales-neutral',
    count: 'fbPending',
    loading: 'fbLoading',
    module: fb60Invoices,
    refresh: (userAD, _, asking) => fb60Invoices.initModule(userAD, FICO, asking),
  }),
  documents({
    title: 'Pedido Fico',
    symbol: 'customers-bag-neutral',
    count: 'poPending',
    loading: 'poLoading',
    module: purchaseOrders,
    refresh: (userAD, _, asking) => purchaseOrders.initModule(userAD, FICO, asking),
  }),
  documents({
    title: 'Proposta de Pagamento',
    symbol: 'user-sales-neutral',
    count: 'ppPending',
    loading: 'ppLoading',
    module: paymentProposals,
    refresh: (userAD, _, asking) => paymentProposals.initModule(userAD, FICO, asking),
  }),
  documents({
    title: 'RC de Manutenção',
    symbol: 'user-sales-neutral',
    count: 'pmPending',
    loading: 'pmLoading',
    module: maintenance,
    refresh: (userAD, _, asking) => maintenance.initModule(userAD, SSC, asking),
  }),
  tasks({
    title: 'Ajuste de Estoque',
    symbol: 'logistics-units-neutral',
    count: 'stockAdjustPending',
    loading: 'stockAdjusLoading',
    bucket: 'ae-approvals',
    path: '/task/ae/approval/list/sections',
    isFor: ({ findUserProfile }) => findUserProfile().approve !== undefined,
  }),
  tasks({
    title: 'Ajuste de Estoque Atacado',
    symbol: 'logistics-units-neutral',
    count: 'AEAPending',
    loading: 'AEALoading',
    bucket: 'aea-approvals',
    path: '/task/aea/approval',
    isFor: ({ hasPermByName }) => permissionsForBuckets('aea-approvals').some(hasPermByName),
  }),
  tasks({
    title: 'Medição de uso hídrico',
    symbol: 'water-measurement-neutral',
    count: 'muhPending',
    loading: 'muhLoading',
    bucket: 'muh-approvals',
    path: '/task/muh/approval',
    isFor: ({ hasPermByName }) => permissionsForBuckets('muh-approvals').some(hasPermByName),
  }),
];
