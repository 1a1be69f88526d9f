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
import { FICO, GATEWAY, SSC } from './services';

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

/** The flags in `useApproval` that a kind's number is still being loaded. */
export type LoadingName =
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
export interface CountInputs
  extends Pick<Profile, 'store' | 'findUserProfile' | 'hasPermByName'>,
    Pick<Tasks, 'taskCenter' | 'tasksMissing'> {
  /** Until the rights were checked, the user seems to have none. */
  arePermissionsKnown: boolean;
}

interface BaseCard {
  title: string;
  symbol: string;
  /** The card's members in what `useApproval` gives. */
  countName: CountName;
  loadingName: LoadingName;
}

/** A card of the approval center, for one kind of approvals. */
export interface KindCard extends BaseCard {
  path: string;
  /** The service lists what waits in the chosen store alone. */
  listsOneStore?: boolean;
  /** The route state that opens the list of this user's approvals. */
  getRouteState?(userAD?: string): { userAD?: string };
  /** Counts without asking any service. */
  countStored(
    inputs: CountInputs,
  ): Promise<{ waiting: number; loadStatus: LoadStatus | 'loading' }>;
  /** Asks the service for a new list; `mode` says what becomes of the old one if that fails. */
  refresh(userAD: string, inputs: CountInputs, mode: FetchMode): unknown;
}

interface DocumentCardSettings extends BaseCard {
  module: {
    defaultPath: string;
    pendings(): Promise<unknown[]>;
    getLoadStatus(): Promise<LoadStatus>;
    /** The id of the kept list's store; only for kinds whose service lists one store alone. */
    store?(): Promise<string | undefined>;
  };
  refresh: KindCard['refresh'];
}

/** The card of a kind of documents or orders, whose list is kept on the device. */
const documentCard = ({ module, ...card }: DocumentCardSettings): KindCard => ({
  ...card,
  path: module.defaultPath,
  listsOneStore: module.store !== undefined,
  getRouteState: (userAD) => ({ userAD }),
  async countStored({ store }) {
    const chosenStore = store?.Loja.id;
    const listedStore = await module.store?.();
    const { length } = await module.pendings();
    const loadStatus = await module.getLoadStatus();
    if (!module.store || !chosenStore || listedStore === chosenStore)
      return { waiting: length, loadStatus };
    // The former store's list stays on the device until the service has listed this one. A list without a store, from
    // an older version, is counted.
    const waiting = listedStore ? 0 : length;
    // 'idle' has the list fetched: the kept one may be of another store.
    return { waiting, loadStatus: loadStatus === 'loaded' ? 'idle' : loadStatus };
  },
});

interface TaskCardSettings extends BaseCard {
  path: string;
  bucket: BucketKey;
  canApprove(inputs: CountInputs): boolean;
}

/** The card of tasks that wait for an approval. The task center loads them. */
const taskCard = ({ bucket, canApprove, ...card }: TaskCardSettings): KindCard => {
  const mayApprove = (inputs: CountInputs) => !inputs.arePermissionsKnown || canApprove(inputs);
  const getMissingTasks = (inputs: CountInputs) =>
    isModuleAvailable(card.path) && mayApprove(inputs) ? inputs.tasksMissing : undefined;
  return {
    ...card,
    async countStored(inputs) {
      const missing = getMissingTasks(inputs);
      // Until the tasks are there, the buckets may hold those of another store.
      if (missing) return { waiting: 0, loadStatus: getTasksLoadStatus(missing) };
      // The task center puts into a bucket only what the user may approve.
      const waiting = isModuleAvailable(card.path) ? inputs.taskCenter?.[bucket]?.tasks.length : 0;
      return { waiting: waiting ?? 0, loadStatus: 'loaded' };
    },
    refresh(_, inputs) {
      const missing = getMissingTasks(inputs);
      if (missing && !missing.areLoading) missing.load();
    },
  };
};

function getTasksLoadStatus({ areLoading, areNotRequested }: NonNullable<Tasks['tasksMissing']>) {
  if (areLoading) return 'loading';
  return areNotRequested ? 'idle' : 'failed';
}

/** The cards of the approval center, in their order. */
export const KINDS: KindCard[] = [
  documentCard({
    title: 'Vendas Atacado',
    symbol: 'replacement-neutral',
    countName: 'salesPending',
    loadingName: 'salesLoading',
    module: wholesaleSales,
    refresh: (userAD, { store }, mode) =>
      wholesaleSales.initModule(userAD, store?.Loja.id, GATEWAY, mode),
  }),
  documentCard({
    title: 'Pedido Retail',
    symbol: 'load-request-neutral',
    countName: 'retailPending',
    loadingName: 'retailLoading',
    module: retailOrders,
    refresh: (userAD, _, mode) => retailOrders.initModule(userAD, GATEWAY, mode),
  }),
  documentCard({
    title: 'Prestação de Contas',
    symbol: 'cyclical-inventory-neutral',
    countName: 'accPending',
    loadingName: 'accLoading',
    module: accountability,
    refresh: (userAD, _, mode) => accountability.initModule(userAD, FICO, mode),
  }),
  documentCard({
    title: 'Requisição de Compra',
    symbol: 'customers-bag-neutral',
    countName: 'prPending',
    loadingName: 'prLoading',
    module: requisitions,
    refresh: (userAD, _, mode) => requisitions.initModule(userAD, FICO, mode),
  }),
  documentCard({
    title: 'Contas a Pagar (FB60)',
    symbol: 'user-sales-neutral',
    countName: 'fbPending',
    loadingName: 'fbLoading',
    module: fb60Invoices,
    refresh: (userAD, _, mode) => fb60Invoices.initModule(userAD, FICO, mode),
  }),
  documentCard({
    title: 'Pedido Fico',
    symbol: 'customers-bag-neutral',
    countName: 'poPending',
    loadingName: 'poLoading',
    module: purchaseOrders,
    refresh: (userAD, _, mode) => purchaseOrders.initModule(userAD, FICO, mode),
  }),
  documentCard({
    title: 'Proposta de Pagamento',
    symbol: 'user-sales-neutral',
    countName: 'ppPending',
    loadingName: 'ppLoading',
    module: paymentProposals,
    refresh: (userAD, _, mode) => paymentProposals.initModule(userAD, FICO, mode),
  }),
  documentCard({
    title: 'RC de Manutenção',
    symbol: 'user-sales-neutral',
    countName: 'pmPending',
    loadingName: 'pmLoading',
    module: maintenance,
    refresh: (userAD, _, mode) => maintenance.initModule(userAD, SSC, mode),
  }),
  taskCard({
    title: 'Ajuste de Estoque',
    symbol: 'logistics-units-neutral',
    countName: 'stockAdjustPending',
    loadingName: 'stockAdjusLoading',
    bucket: 'ae-approvals',
    path: '/task/ae/approval/list/sections',
    // Gives the role in which the user approves, if any.
    canApprove: ({ findUserProfile }) => findUserProfile().approve !== undefined,
  }),
  taskCard({
    title: 'Ajuste de Estoque Atacado',
    symbol: 'logistics-units-neutral',
    countName: 'AEAPending',
    loadingName: 'AEALoading',
    bucket: 'aea-approvals',
    path: '/task/aea/approval',
    canApprove: ({ hasPermByName }) => permissionsForBuckets('aea-approvals').some(hasPermByName),
  }),
  taskCard({
    title: 'Medição de uso hídrico',
    symbol: 'water-measurement-neutral',
    countName: 'muhPending',
    loadingName: 'muhLoading',
    bucket: 'muh-approvals',
    path: '/task/muh/approval',
    canApprove: ({ hasPermByName }) => permissionsForBuckets('muh-approvals').some(hasPermByName),
  }),
];
