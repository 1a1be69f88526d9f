import type { MenuEntry, MenuFacts } from '@mobile/feature-kit';
import {
  type IDizezuvuPrice,
  type IProduct,
  type ISelectedStore,
  PERMISSIONS,
} from '@mobile/ondra-br-common-components';
import type { RaisableKind } from './create-task';

/** What the page around gives the cards: the product, and which of them it wants. */
export interface TaskButtonsHost {
  product?: IProduct;
  /** What the tills charge. */
  dizezuvu?: IDizezuvuPrice;
  /** The tills' answer, while it is still to come. */
  pendingTillPrice?: Promise<IDizezuvuPrice | undefined>;
  /** The code of the page around the cards, such as "CP". */
  originPage: string;
  showAE?: boolean;
  showAPC?: boolean;
  showTaskSAP?: boolean;
  showMinimumStock?: boolean;
  /** Labels can also be printed at once, on a mobile printer. */
  showMobile?: boolean;
}

export interface TaskCardFacts extends MenuFacts {
  store: ISelectedStore | null;
  findUserProfile(): { create?: string };
  host: TaskButtonsHost;
}

/**
 * A card either raises a task, after a dialog, or opens another module's page. Its `buildSwitch` is the module that the
 * build must have. Without the module `sap`, the build shows no cards.
 */
type TaskCard = Pick<
  MenuEntry<TaskCardFacts>,
  'title' | 'buildSwitch' | 'anyPermission' | 'show'
> & {
  text?: string;
  button: string;
} & (
    | { raises: RaisableKind; open?: undefined }
    | { open: { path: string; data(host: TaskButtonsHost): object } }
  );

const storeOf = ({ store }: TaskCardFacts) => store?.Loja;
/** Wholesale stores, whose ERP is "consinco", raise no tasks of their own. An unknown store counts as another. */
const hasStoreTasks = (facts: TaskCardFacts) => storeOf(facts)?.erp !== 'consinco';

/** Small stores (7) and express stores (11) lack the labels' card. Pharmacies (9) have it. */
const SMALL_FORMATS = [7, 11];
const showsLabelCard = (facts: TaskCardFacts) =>
  hasStoreTasks(facts) && !SMALL_FORMATS.includes(storeOf(facts)?.format_id ?? 0);

export const TASK_CARDS: TaskCard[] = [
  {
    title: 'Solicitação de Alteração de Preços',
    button: 'Criar solicitação',
    anyPermission: [PERMISSIONS.PRICE_CHANGE_REQUEST_MANAGEMENT],
    show: ({ host }) => Boolean(host.showTaskSAP),
    open: {
      path: '/tools/price-change/item',
      data: ({ product, dizezuvu, pendingTillPrice }) => ({ product, dizezuvu, pendingTillPrice }),
    },
  },
  {
    title: 'Alerta Preço Concorrência',
    text: 'Crie a tarefa para que a area possa efetuar a analise',
    button: 'Criar tarefa',
    buildSwitch: 'apc',
    anyPermission: [PERMISSIONS.ALERT_COMPETITION_PRICE],
    show: ({ host }) => Boolean(host.showAPC),
    open: {
      path: '/task-apc/creation/batch/item',
      data: ({ product, dizezuvu, pendingTillPrice, originPage }) => ({
        product,
        dizezuvu,
        pendingTillPrice,
        originPage,
      }),
    },
  },
  {
    title: 'Reabastecer',
    text: 'Crie a tarefa para que a loja possa reabastecer esse produto na gôndola.',
    button: 'Criar tarefa',
    buildSwitch: 'rg',
    show: hasStoreTasks,
    raises: 'rg',
  },
  {
    title: 'Emissão de Etiqueta',
    text: 'Crie a tarefa para que a loja possa trocar a etiqueta desse produto.',
    button: 'Solicitar etiqueta',
    buildSwitch: 'ee',
    show: showsLabelCard,
    raises: 'ee',
  },
  {
    title: 'Alerta de Validade',
    text: 'Selecione a data de validade e crie a tarefa.',
    button: 'Criar tarefa',
    buildSwitch: 'av',
    show: hasStoreTasks,
    raises: 'av',
  },
  {
    title: 'Ajuste de Estoque',
    text: 'Crie a tarefa para que a loja possa efetuar a contagem do estoque desse produto',
    button: 'Criar tarefa',
    buildSwitch: 'ae',
    show: (facts) =>
      Boolean(facts.host.showAE && facts.findUserProfile().create) && hasStoreTasks(facts),
    raises: 'ae',
  },
  {
    title: 'Ajuste de Estoque Mínimo',
    button: 'Solicitar ajuste',
    buildSwitch: 'aem',
    anyPermission: [PERMISSIONS.MINIMUM_STOCK_ADJUST, PERMISSIONS.MINIMUM_STOCK_ADJUST_RESUPPLIER],
    // Unlike the others, this card waits until the store is known.
    show: (facts) => Boolean(facts.host.showMinimumStock) && storeOf(facts)?.erp === 'sap',
    open: {
      path: '/task/aem/detail',
      // The request names only its own kind, not the page on which it was made.
      data: ({ product }) => ({ product, originPage: 'AEM' }),
    },
  },
];
