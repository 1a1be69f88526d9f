import type { ITaskFilter, TaskKind } from '@mobile/ondra-br-common-components';

/** What differs between the kinds of task wherever they are listed, counted, ordered or filtered. */

export type OrderKey =
  | 'createdAsc'
  | 'createdDesc'
  | 'descriptionAsc'
  | 'descriptionDesc'
  | 'priceAsc'
  | 'priceDesc'
  | 'stockAsc'
  | 'stockDesc'
  | 'aneFirst'
  | 'divergenceFirst'
  | 'priceBigger'
  | 'priceLower';

export type SectionOrderKey = 'countAsc' | 'countDesc' | 'descriptionAsc' | 'descriptionDesc';

export interface OrderOption<Key extends string = string> {
  value: Key;
  label: string;
}

export const SECTION_ORDERS: OrderOption<SectionOrderKey>[] = [
  { value: 'countDesc', label: 'Maior a menor quantidade' },
  { value: 'countAsc', label: 'Menor a maior quantidade' },
  { value: 'descriptionAsc', label: 'Alfabético A-Z' },
  { value: 'descriptionDesc', label: 'Alfabético Z-A' },
];
export const DEFAULT_SECTION_ORDER: SectionOrderKey = 'descriptionAsc';

const byName: OrderOption<OrderKey>[] = [
  { value: 'descriptionAsc', label: 'Alfabético A-Z' },
  { value: 'descriptionDesc', label: 'Alfabético Z-A' },
];
const common: OrderOption<OrderKey>[] = [
  { value: 'createdDesc', label: 'Mais recente' },
  { value: 'createdAsc', label: 'Mais antigo' },
  ...byName,
];
const byPrice: OrderOption<OrderKey>[] = [
  { value: 'priceDesc', label: 'Maior a menor preço' },
  { value: 'priceAsc', label: 'Menor a maior preço' },
];
/** Orders by the price alone, as `byPrice` does. */
const byValue: OrderOption<OrderKey>[] = [
  { value: 'priceDesc', label: 'Maior a menor valor financeiro' },
  { value: 'priceAsc', label: 'Menor a maior valor financeiro' },
];
const byStock: OrderOption<OrderKey>[] = [
  { value: 'stockDesc', label: 'Maior a menor estoque' },
  { value: 'stockAsc', label: 'Menor a maior estoque' },
];

export interface TaskKindInfo {
  title: string;
  /** On the filter page and on the lists of the summary, if it differs there. */
  filterTitle?: string;
  /** Among a product's tasks in the consult. */
  consultTitle?: string;
  /** On the summary's tabs. */
  summaryTitle?: string;
  /** On the kind's own screens. */
  ownTitle?: string;
  icon: string;
  sortOrders: OrderOption<OrderKey>[];
  defaultOrder: OrderKey;
  /** What the summary filters the kind's tasks by, beside brand, origin and sector. */
  summaryFilter?: keyof ITaskFilter;
  /** Its lists can also be filtered by the days of a product's check and expiry. */
  hasDateFilters?: boolean;
}

const kind = (facts: Partial<TaskKindInfo> & { title: string; icon: string }): TaskKindInfo => ({
  sortOrders: common,
  defaultOrder: 'createdAsc',
  ...facts,
});

export const TASK_KINDS = {
  av: kind({
    title: 'Alerta de Validade',
    icon: 'warranty-time-neutral',
    summaryFilter: 'curve',
    hasDateFilters: true,
  }),
  amv: kind({ title: 'Alerta de Mercadoria Vencida', icon: 'warranty-damage-neutral' }),
  rg: kind({
    title: 'Reabastecimento',
    consultTitle: 'Reabastecimento de Gôndola',
    icon: 'planograms-neutral',
    summaryFilter: 'curve',
    sortOrders: [...common, ...byPrice, { value: 'aneFirst', label: 'Armazenado não Exposto' }],
    defaultOrder: 'aneFirst',
  }),
  apv: kind({
    title: 'Alerta Perda de Venda',
    filterTitle: 'Alerta da Perda de Venda',
    ownTitle: 'Alerta de Perda de Venda',
    icon: 'foundrate-alert-neutral',
    summaryFilter: 'curve',
  }),
  are: kind({
    title: 'Alerta de Ruptura de E-commerce',
    summaryTitle: 'Alerta Ruptura de E-commerce',
    icon: 'foundrate-alert-neutral',
    summaryFilter: 'ruptureType',
  }),
  asv: kind({
    title: 'Alerta de Mercadoria sem Venda',
    consultTitle: 'Alerta de Mercadoria Sem Venda',
    icon: 'alert-neutral',
    sortOrders: [...common, ...byValue, ...byStock],
  }),
  ee: kind({
    title: 'Emissão de Etiqueta',
    consultTitle: 'Emissão de Etiquetas',
    icon: 'massive-label-neutral',
    sortOrders: [
      ...common,
      ...byPrice,
      { value: 'divergenceFirst', label: 'Divergência de Preço' },
    ],
    defaultOrder: 'divergenceFirst',
  }),
  ae: kind({
    title: 'Ajuste de Estoque',
    icon: 'logistics-units-neutral',
    summaryFilter: 'responsible',
    sortOrders: [...common, ...byValue],
  }),
  aea: kind({
    title: 'Ajuste de Estoque Atacado',
    icon: 'logistics-units-neutral',
    summaryFilter: 'aeaFlow',
  }),
  aem: kind({ title: 'Ajuste de Estoque Mínimo', icon: 'logistics-units-neutral' }),
  muh: kind({ title: 'Medição de Uso Hídrico', icon: 'water-measurement-neutral' }),
  lcm: kind({
    title: 'Auditoria de LCM',
    icon: 'warranty-time-neutral',
    summaryFilter: 'priceType',
    sortOrders: [
      { value: 'priceBigger', label: 'Itens com preço aumentado' },
      { value: 'priceLower', label: 'Itens com preço reduzido' },
      ...byName,
    ],
    defaultOrder: 'priceBigger',
  }),
  lp: kind({
    title: 'Liquidação de Produtos',
    icon: 'load-history-neutral',
    summaryFilter: 'status',
  }),
  apc: kind({
    title: 'Preços da Concorrência',
    filterTitle: 'Alerta de Preço da Concorrência',
    consultTitle: 'Alerta de Preço da Concorrência',
    icon: 'white label-neutral', // the kit's name has this blank
  }),
  sap: kind({
    title: 'Solicitação de Alteração de Preços',
    filterTitle: 'Solicitação de Alteração de Preço',
    consultTitle: 'Solicitação de Alteração de Preço',
    ownTitle: 'Solicitação de alteração de preços',
    icon: 'white label-neutral',
  }),
} satisfies Record<TaskKind, TaskKindInfo>;

const UNKNOWN = kind({ title: '', icon: 'generic-neutral' });

/** Tasks come from a service that may know more kinds than this app. */
export const getKindInfo = (code: string): TaskKindInfo =>
  (TASK_KINDS as Record<string, TaskKindInfo>)[code] ?? UNKNOWN;
