import { type MenuEntry, type MenuFacts, visibleEntries } from '@mobile/feature-kit';
import type { Profile } from '@mobile/my-profile-source';
import { PERMISSIONS, type PermissionText } from '@mobile/ondra-br-common-components';

export type HubFacts = MenuFacts & Pick<Profile, 'store' | 'findUserProfile' | 'userPerm'>;

/** Nobody finds a tool without a right or a rule that lets them. */
type Access = { anyRight: PermissionText[] } | { show(facts: HubFacts): boolean };

export type Tool = MenuEntry<HubFacts> &
  Access & {
    /**
     * In place of `show`, where the home offers the hub to others than those who find this tool in it. Rights and
     * switch are needed all the same.
     */
    opensHub?(facts: HubFacts): boolean;
  };

const runs =
  (erp: string) =>
  ({ store }: HubFacts) =>
    store?.Loja.erp === erp;

const isSap = runs('sap');
const isConsinco = runs('consinco');
const createsAdjustments = ({ findUserProfile }: HubFacts) =>
  findUserProfile().create !== undefined;
const BANNERS_WITH_VOUCHERS = [1, 2, 3];
/** At the counter of the user's own store. */
const givesVouchers = ({ store, userPerm }: HubFacts) =>
  store?.Loja.id === userPerm.userDefinition.defaultStore?.id &&
  BANNERS_WITH_VOUCHERS.includes(store?.Loja.flag_id ?? 0);
/** The hub is there in any store, and says what is missing. */
const anywhere = () => true;
/** It stands among the tasks, too, and is no reason for the hub by itself. */
const never = () => false;

/** Whether the home offers a hub: some tool of it does that for this user. */
export const isHubOpen = (tools: Tool[], facts: HubFacts): boolean =>
  visibleEntries(
    tools.map((tool) => ({ ...tool, show: tool.opensHub ?? tool.show })),
    facts,
    () => true,
  ).length > 0;

export const GONDOLA: Tool[] = [
  {
    title: 'Auditoria de Preço',
    picture: { icon: 'search-outline' },
    switch: 'audit_price',
    anyRight: [PERMISSIONS.AUDIT_PRICE],
    show: isSap,
    event: 'AUDIT_PRICE',
    open: { path: '/tools/price-audit' },
  },
  {
    title: 'Ajuste de Estoque Mínimo',
    picture: { symbol: 'logistics-units-neutral' },
    switch: 'aem',
    anyRight: [PERMISSIONS.MINIMUM_STOCK_ADJUST, PERMISSIONS.MINIMUM_STOCK_ADJUST_RESUPPLIER],
    show: isSap,
    event: 'MINIMUM_STOCK',
    open: { path: '/task/aem' },
  },
];

export const PRODUCTS: Tool[] = [
  {
    title: 'Brigada de Validade',
    picture: { symbol: 'calendar-add-neutral' },
    switch: 'validity_brigate',
    anyRight: [PERMISSIONS.VALIDITY_BRIGATE],
    show: isSap,
    opensHub: anywhere,
    event: 'VALIDITY_BRIGADE',
    open: { path: '/tools/validity-brigade' },
  },
  {
    title: 'Sugestão de Pedido Loja',
    picture: { symbol: 'fit-stock-neutral' },
    switch: 'order_store',
    anyRight: [PERMISSIONS.ORDER_STORE],
    show: isSap,
    opensHub: anywhere,
    event: 'ORDER_STORE',
    open: { path: '/tools/order-store' },
  },
  {
    title: 'Solicitação de alteração de preços',
    picture: { symbol: 'white label-neutral' },
    switch: 'sap',
    anyRight: [
      PERMISSIONS.PRICE_CHANGE_REQUEST_CHECKER,
      PERMISSIONS.PRICE_CHANGE_REQUEST_MANAGEMENT,
    ],
    event: 'TASK_SAP',
    open: { path: '/tools/price-change' },
  },
  {
    title: 'Preços da Concorrência',
    picture: { symbol: 'white label-neutral' },
    switch: 'apc',
    anyRight: [PERMISSIONS.ALERT_COMPETITION_PRICE],
    event: 'TAREF_APC_LIST',
    open: { path: '/task-apc' },
  },
  {
    title: 'Liquidação de produtos',
    picture: { symbol: 'load-history-neutral' },
    switch: 'lp',
    anyRight: [PERMISSIONS.CLEARANCE_PRODUCT_APP],
    opensHub: never,
    event: 'TAREF_LP',
    open: { path: '/task/lp/tools/list/sections' },
  },
  {
    title: 'Ajuste de Estoque Atacado',
    picture: { symbol: 'logistics-units-neutral' },
    switch: 'aea',
    anyRight: [PERMISSIONS.TASK_AEA_GENERAL, PERMISSIONS.TASK_AEA_STOCK_MANAGER],
    show: isConsinco,
    opensHub: never,
    event: 'TAREF_AEA',
    open: { path: '/task/aea/tool' },
  },
  {
    title: 'Troca de Moedas',
    picture: { symbol: 'boxes-sales-neutral' },
    switch: 'exchange_currency',
    anyRight: [PERMISSIONS.EXCHANGE_CURRENCY_OPERATOR],
    show: givesVouchers,
    opensHub: anywhere,
    open: { path: '/exchange-currency' },
  },
];

export const MOVEMENTS: Tool[] = [
  {
    title: 'Lançamento de Quebra e Consumo',
    picture: { symbol: 'load-request-neutral' },
    switch: 'qid',
    anyRight: [PERMISSIONS.GOOD_MOVEMENTS],
    show: isSap,
    event: 'QID_MOVEMENT',
    open: { path: '/tools/qid' },
  },
  {
    title: 'Valida NF-e',
    picture: { symbol: 'load-history-neutral' },
    switch: 'check_nfe',
    anyRight: [PERMISSIONS.CHECK_NFE],
    show: isSap,
    event: 'VALIDATE_NFE',
    open: { path: '/tools/validate-nfe', state: () => ({}) },
  },
  {
    title: 'Doações',
    picture: { symbol: 'replacement-neutral' },
    switch: 'donnations',
    anyRight: [PERMISSIONS.DONNATIONS],
    show: isSap,
    event: 'VERA_VADIZU',
    open: { path: '/tools/donnations' },
  },
  {
    title: 'Ajuste de Estoque',
    picture: { symbol: 'logistics-units-neutral' },
    switch: 'ae',
    show: createsAdjustments,
    // Also for those who work without a store: which ERP it runs is asked where the adjustment is made.
    opensHub: (facts) => createsAdjustments(facts) && !isConsinco(facts),
    event: 'STOCK_ADJUST',
    open: { path: '/task/ae/tool' },
  },
];

export const RECEIPTS: Tool[] = [
  {
    title: 'Geração de protocolo',
    picture: { symbol: 'load-request-neutral' },
    switch: 'receiving_protocol',
    anyRight: [PERMISSIONS.RECEIVING_PROTOCOL],
    show: isSap,
    event: 'RECEIVING_PROTOCOL',
    open: { path: '/receive-protocol' },
  },
  {
    title: 'Recebimento de mercadoria',
    picture: { symbol: 'load-history-neutral' },
    switch: 'receive_merchandise',
    anyRight: [PERMISSIONS.RECEIVE_MERCHANDISE],
    show: isSap,
    event: 'RECEIVED_MERCHANDISE',
    open: { path: '/receiving-merchandise' },
  },
];
