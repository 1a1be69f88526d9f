import { type MenuEntry, type MenuFacts, visibleEntries } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import { PERMISSIONS, type PermissionText } from '@mobile/ondra-br-common-components';

/** What decides which tools a user finds. */
export type HubFacts = MenuFacts & Pick<Profile, 'store' | 'findUserProfile' | 'userPerm'>;

/** Each tool needs a right or a rule, so that none is open to everybody by mistake. */
type Access = { anyPermission: PermissionText[] } | { show(facts: HubFacts): boolean };

export type Tool = MenuEntry<HubFacts> &
  Access & {
    /**
     * Whether this tool is a reason for the home screen to offer the hub. Without `opensHub`, `show` decides that, too.
     * In both cases the user needs the right, and the tool must be switched on.
     */
    opensHub?(facts: HubFacts): boolean;
  };

const usesErp =
  (erp: string) =>
  ({ store }: HubFacts) =>
    store?.Loja.erp === erp;

const isSap = usesErp('sap');
/** Wholesale stores have this ERP. */
const isConsinco = usesErp('consinco');
const createsAdjustments = ({ findUserProfile }: HubFacts) =>
  findUserProfile().create !== undefined;
/** The `flag_id` of the banners whose stores exchange coins for vouchers. */
export const BANNERS_WITH_VOUCHERS = [1, 2, 3];
/** Coins are exchanged only at the counter of the user's own store. */
const givesVouchers = ({ store, userPerm }: HubFacts) =>
  store?.Loja.id === userPerm.userDefinition.defaultStore?.id &&
  BANNERS_WITH_VOUCHERS.includes(store?.Loja.flag_id ?? 0);
/** The tool is a reason for the hub in every store. Where the store can't use it, the hub says so. */
const anywhere = () => true;
/** The tool is no reason for the hub: the user also finds it among the tasks. */
const never = () => false;
/** For a hub only rights, `buildSwitch` and rules count, not whether the tool's path is served. */
const anyModule = () => true;

/** Whether the home screen offers a hub to this user. */
export const isHubOffered = (tools: Tool[], facts: HubFacts): boolean =>
  visibleEntries(
    tools.map((tool) => ({ ...tool, show: tool.opensHub ?? tool.show })),
    facts,
    anyModule,
  ).length > 0;

export const GONDOLA: Tool[] = [
  {
    title: 'Auditoria de Preço',
    picture: { icon: 'search-outline' },
    buildSwitch: 'audit_price',
    anyPermission: [PERMISSIONS.AUDIT_PRICE],
    show: isSap,
    event: 'AUDIT_PRICE',
    open: { path: '/tools/price-audit' },
  },
  {
    title: 'Ajuste de Estoque Mínimo',
    picture: { symbol: 'logistics-units-neutral' },
    buildSwitch: 'aem',
    anyPermission: [PERMISSIONS.MINIMUM_STOCK_ADJUST, PERMISSIONS.MINIMUM_STOCK_ADJUST_RESUPPLIER],
    show: isSap,
    event: 'MINIMUM_STOCK',
    open: { path: '/task/aem' },
  },
];

export const PRODUCTS: Tool[] = [
  {
    title: 'Brigada de Validade',
    picture: { symbol: 'calendar-add-neutral' },
    buildSwitch: 'validity_brigate',
    anyPermission: [PERMISSIONS.VALIDITY_BRIGATE],
    show: isSap,
    opensHub: anywhere,
    event: 'VALIDITY_BRIGADE',
    open: { path: '/tools/validity-brigade' },
  },
  {
    title: 'Sugestão de Pedido Loja',
    picture: { symbol: 'fit-stock-neutral' },
    buildSwitch: 'order_store',
    anyPermission: [PERMISSIONS.ORDER_STORE],
    show: isSap,
    opensHub: anywhere,
    event: 'ORDER_STORE',
    open: { path: '/tools/order-store' },
  },
  {
    title: 'Solicitação de alteração de preços',
    picture: { symbol: 'white label-neutral' },
    buildSwitch: 'sap',
    anyPermission: [
      PERMISSIONS.PRICE_CHANGE_REQUEST_CHECKER,
      PERMISSIONS.PRICE_CHANGE_REQUEST_MANAGEMENT,
    ],
    event: 'TASK_SAP',
    open: { path: '/tools/price-change' },
  },
  {
    title: 'Preços da Concorrência',
    picture: { symbol: 'white label-neutral' },
    buildSwitch: 'apc',
    anyPermission: [PERMISSIONS.ALERT_COMPETITION_PRICE],
    event: 'TAREF_APC_LIST',
    open: { path: '/task-apc' },
  },
  {
    title: 'Liquidação de produtos',
    picture: { symbol: 'load-history-neutral' },
    isSmallCard: true,
    buildSwitch: 'lp',
    anyPermission: [PERMISSIONS.CLEARANCE_PRODUCT_APP],
    opensHub: never,
    event: 'TAREF_LP',
    open: { path: '/task/lp/tools/list/sections' },
  },
  {
    title: 'Ajuste de Estoque Atacado',
    picture: { symbol: 'logistics-units-neutral' },
    buildSwitch: 'aea',
    anyPermission: [PERMISSIONS.TASK_AEA_GENERAL, PERMISSIONS.TASK_AEA_STOCK_MANAGER],
    show: isConsinco,
    opensHub: never,
    event: 'TAREF_AEA',
    open: { path: '/task/aea/tool' },
  },
  {
    title: 'Troca de Moedas',
    picture: { symbol: 'boxes-sales-neutral' },
    buildSwitch: 'exchange_currency',
    anyPermission: [PERMISSIONS.EXCHANGE_CURRENCY_OPERATOR],
    show: givesVouchers,
    opensHub: anywhere,
    open: { path: '/exchange-currency' },
  },
];

export const MOVEMENTS: Tool[] = [
  {
    title: 'Lançamento de Quebra e Consumo',
    picture: { symbol: 'load-request-neutral' },
    buildSwitch: 'qid',
    anyPermission: [PERMISSIONS.GOOD_MOVEMENTS],
    show: isSap,
    event: 'QID_MOVEMENT',
    open: { path: '/tools/qid' },
  },
  {
    title: 'Valida NF-e',
    picture: { symbol: 'load-history-neutral' },
    buildSwitch: 'check_nfe',
    anyPermission: [PERMISSIONS.CHECK_NFE],
    show: isSap,
    event: 'VALIDATE_NFE',
    // The tool's page gets an invoice by its state once one is scanned, and begins without any.
    open: { path: '/tools/validate-nfe', state: () => ({}) },
  },
  {
    title: 'Doações',
    picture: { symbol: 'replacement-neutral' },
    buildSwitch: 'donnations',
    anyPermission: [PERMISSIONS.DONNATIONS],
    show: isSap,
    event: 'VERA_VADIZU',
    open: { path: '/tools/donnations' },
  },
  {
    title: 'Ajuste de Estoque',
    picture: { symbol: 'logistics-units-neutral' },
    buildSwitch: 'ae',
    show: createsAdjustments,
    // Also for users without a store, who choose one when they make the adjustment. Wholesale stores have "Ajuste de
    // Estoque Atacado" instead.
    opensHub: (facts) => createsAdjustments(facts) && !isConsinco(facts),
    event: 'STOCK_ADJUST',
    open: { path: '/task/ae/tool' },
  },
];

export const RECEIPTS: Tool[] = [
  {
    title: 'Geração de protocolo',
    picture: { symbol: 'load-request-neutral' },
    buildSwitch: 'receiving_protocol',
    anyPermission: [PERMISSIONS.RECEIVING_PROTOCOL],
    show: isSap,
    event: 'RECEIVING_PROTOCOL',
    open: { path: '/receive-protocol' },
  },
  {
    title: 'Recebimento de mercadoria',
    picture: { symbol: 'load-history-neutral' },
    buildSwitch: 'receive_merchandise',
    anyPermission: [PERMISSIONS.RECEIVE_MERCHANDISE],
    show: isSap,
    event: 'RECEIVED_MERCHANDISE',
    open: { path: '/receiving-merchandise' },
  },
];
