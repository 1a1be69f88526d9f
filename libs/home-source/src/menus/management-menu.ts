import type { MenuEntry, MenuFacts } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { BANNERS_WITH_VOUCHERS } from '@mobile/tools-source';
import type { ChecklistReview } from '../other-modules';
import { configs as salesScope } from '../rules/sales-scope';

/** What the entries depend on. `useProfile` gives all of it. */
export interface ManagementFacts
  extends MenuFacts,
    Pick<
      Profile,
      | 'store'
      | 'userAD'
      | 'userPerm'
      | 'hasResumeTaskPermission'
      | 'hasFlashPermission'
      | 'onlineSalesView'
      | 'findUserProfile'
    > {}

/** A store's `format_id`. */
const DISTRIBUTION_CENTRE = 4;
/** The `flag_id` of the banner with the wholesale stores. */
const JEMB = 7;

const isJemb = ({ store }: ManagementFacts) => store?.Loja.flag_id === JEMB;
const hasNoStore = ({ store }: ManagementFacts) => !store;

const reviewEntry = (review: ChecklistReview): MenuEntry<ManagementFacts> => ({
  title: review.title,
  picture: { symbol: 'wardrobe-neutral' },
  buildSwitch: 'checklist',
  show: (facts) => !isJemb(facts),
  // Logs the tap, and has the review load its figures anew.
  before: () => void review.onClick(),
  open: {
    // Read at the tap: the route holds the day, and the menu may have been drawn yesterday.
    get path() {
      return review.route;
    },
  },
});

/** The entries of the home's tab "Gestão". The analytics know some events with an underscore at the end. */
export const managementMenu = (reviews: ChecklistReview[] = []): MenuEntry<ManagementFacts>[] => [
  {
    title: 'Resumo de Tarefas',
    picture: { symbol: 'alert-neutral' },
    buildSwitch: 'resume_tasks',
    show: ({ hasResumeTaskPermission }) => hasResumeTaskPermission(),
    event: 'RESUM_TAREF_',
    open: { path: '/menu/task/resume' },
  },
  {
    title: 'Vendas Online',
    picture: { icon: 'chart-2-outline' },
    buildSwitch: 'online_sales',
    show: ({ hasFlashPermission }) => hasFlashPermission(),
    disabled: hasNoStore,
    event: 'ONLINE_SALES_',
    open: { path: '/online-sales', state: (facts) => salesScope(facts) },
  },
  {
    title: 'Vendas de Serviços',
    picture: { icon: 'pie-chart-outline' },
    buildSwitch: 'online_service_sales',
    show: (facts) => facts.hasFlashPermission() && !isJemb(facts),
    disabled: hasNoStore,
    event: 'ONLINE_SERVICES_',
    open: { path: '/online-services', state: (facts) => salesScope(facts, { isService: true }) },
  },
  ...reviews.map(reviewEntry),
  {
    title: 'Minha Operação',
    picture: { icon: 'chart-2-outline' },
    buildSwitch: 'my_operation_cd',
    anyPermission: [PERMISSIONS.MY_OPERATION],
    show: ({ store }) => store?.Loja.format_id === DISTRIBUTION_CENTRE,
    event: 'MY_OPERATION_CD',
    open: { path: '/distribution-center' },
  },
  {
    title: 'Troca de Moedas',
    picture: { symbol: 'boxes-sales-neutral' },
    buildSwitch: 'exchange_currency',
    anyPermission: [PERMISSIONS.EXCHANGE_CURRENCY_MANAGER],
    show: ({ store }) => BANNERS_WITH_VOUCHERS.includes(store?.Loja.flag_id ?? 0),
    open: { path: '/exchange-currency/management' },
  },
  {
    title: 'Ajuste de Estoque',
    picture: { symbol: 'logistics-units-neutral' },
    buildSwitch: 'ae',
    // Wholesale stores have adjustments of another kind, `aea`.
    show: (facts) => facts.findUserProfile().management !== undefined && !isJemb(facts),
    disabled: hasNoStore,
    event: 'TAREF_AE_MANAGEMENT',
    open: { path: '/task/ae/management/list/sections' },
  },
  {
    title: 'Gestão de Lojas',
    picture: { icon: 'phone-chat-outline' },
    disabled: hasNoStore,
    open: { path: '/menu/store-management' },
  },
  {
    title: 'Monitoramento',
    picture: { icon: 'info-outline' },
    buildSwitch: 'monitoring',
    anyPermission: [PERMISSIONS.MONITORING],
    open: { path: '/menu/monitoring' },
  },
  {
    title: 'Média de uso hídrico',
    picture: { symbol: 'water-measurement-neutral' },
    buildSwitch: 'muh',
    anyPermission: [PERMISSIONS.TASK_MUH_MANAGEMENT],
    event: 'TAREF_MUH_MANAGEMENT',
    open: { path: '/task/muh/avg' },
  },
];
