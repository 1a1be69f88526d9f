import lcm, { auditTags } from '@mobile/audit-lcm-source';
import {
  capitalize,
  number2Currency,
  type ProductItem,
  type TaskKind,
  taskExpire,
} from '@mobile/ondra-br-common-components';
import ae from '@mobile/task-ae-source';
import aea, { stepTags } from '@mobile/task-aea-source';
import aem from '@mobile/task-aem-source';
import amv from '@mobile/task-amv-source';
import apc, { requestTags as competitionTags } from '@mobile/task-apc-source';
import apv from '@mobile/task-apv-source';
import are from '@mobile/task-are-source';
import asv, { getStockTags } from '@mobile/task-asv-source';
import av from '@mobile/task-av-source';
import type { ProductLookup } from '@mobile/task-kind';
import lp, { getViewTags } from '@mobile/task-lp-source';
import rg from '@mobile/task-rg-source';
import sap, { requestTags } from '@mobile/task-sap-source';
import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type { ComponentProps, ComponentType } from 'react';
import {
  adjustmentTags,
  labelTags,
  lostSaleTags,
  minimumStockTags,
  restockingTags,
  ruptureTags,
} from './row-tags';
import type { ISummaryTask } from './summary-task';

dayjs.extend(utc);

type Row = Partial<ComponentProps<typeof ProductItem>>;

interface SummaryKind {
  /** What a row of its list shows besides name, codes and store. With `store: undefined` it leaves the store out. */
  row(task: ISummaryTask): Row;
  /** The kind's own screen, for reading only. Without it, a tap on the row does nothing. */
  // biome-ignore lint/suspicious/noExplicitAny: each reads what its own tasks have
  Detail?: ComponentType<any>;
  /**
   * What the screen needs beyond the product's usual record: from every look-up (`request`), or only from the first, by
   * bar code (`byEan`). `reasonFrom`: which one says why none was found.
   */
  lookup?: ProductLookup;
}

/** The name as people write it. Other rows show it as the service does, in capitals. */
const nameOf = ({ product_name }: ISummaryTask): Row => ({
  productDescription: capitalize(product_name),
});
const stockOf = ({ stock, unit, weight_variable }: ISummaryTask): Row => ({
  stock,
  unit,
  weightVariable: weight_variable,
});
const curveOf = ({ curve }: ISummaryTask): Row => (curve ? { curve } : {});
const dueDateOf = (task: ISummaryTask): Row => ({ upperStates: taskExpire(task) });

/** For the prices of a competitor's request, where 0 means that a price isn't known. */
const priceOrDash = (price?: number | null) => (price ? number2Currency(price) : '-');
/** An audit has only the prices that have changed. The first of them is shown. */
const firstPrice = (...prices: (number | undefined)[]) =>
  number2Currency(prices.find((price) => price != null));

/**
 * When the task was created, moved from UTC to the store's time. Tasks that the app creates have the store's time already:
 * the summary shows them three hours early, as do the kinds' own lists and the screens that a tap opens.
 */
const formatCreatedAt = (pattern: string) => (task: ISummaryTask) => {
  // Without a date, `utc` would take the present time.
  const time = dayjs.utc(task.created_at ?? null).subtract(3, 'hour');
  return time.isValid() ? time.format(pattern) : '';
};

/** The row of an alert about a product, with the tags of its kind. */
const alertRow =
  (states: (task: ISummaryTask) => Row['states'] = () => []) =>
  (task: ISummaryTask): Row => ({
    ...nameOf(task),
    ...stockOf(task),
    ...curveOf(task),
    ...dueDateOf(task),
    states: states(task),
  });

const expiryRow = (task: ISummaryTask): Row => ({
  ...nameOf(task),
  ...stockOf(task),
  ...dueDateOf(task),
  validityDate: task.date_validity,
});

/** How the summary shows each kind. The readings of the water meter (`muh`) have no list in it. */
const SUMMARY_KINDS: Record<Exclude<TaskKind, 'muh'>, SummaryKind> = {
  rg: { row: alertRow(restockingTags), Detail: rg.ProductDetail },
  av: {
    row: expiryRow,
    Detail: av.ProductDetail,
    // Its screen shows the last count of expiry dates (`brigada`).
    lookup: { byEan: { brigada: true }, reasonFrom: 'sku' },
  },
  amv: { row: expiryRow, Detail: amv.ProductDetail },
  apv: { row: alertRow(lostSaleTags), Detail: apv.ProductDetail },
  are: {
    row: alertRow(ruptureTags),
    Detail: are.ProductDetail,
    // No page shows the minimum stock, but these look-ups have always asked for it.
    lookup: { request: { minimumStock: true }, reasonFrom: 'sku' },
  },
  asv: {
    row: (task) => ({
      ...alertRow(({ stock }) => getStockTags(stock))(task),
      priceCurrent: number2Currency(task.current_price ?? undefined),
    }),
    Detail: asv.ProductDetail,
  },
  ae: { row: alertRow(adjustmentTags), Detail: ae.ProductDetail },
  aea: {
    row: (task) => ({ ...nameOf(task), ...dueDateOf(task), states: stepTags(task) }),
    Detail: aea.ProductDetail,
  },
  ee: {
    row: (task) => ({
      ...nameOf(task),
      ...dueDateOf(task),
      price: number2Currency(task.current_price ?? undefined),
      states: labelTags(task),
    }),
  },
  lcm: {
    row: (task) => ({
      ...nameOf(task),
      priceOld: firstPrice(
        task.price_pdv_current_old,
        task.price_pdv_apd_old,
        task.price_pdv_club_old,
      ),
      priceCurrent: firstPrice(
        task.price_pdv_current_new,
        task.price_pdv_apd_new,
        task.price_pdv_club_new,
      ),
      states: auditTags(task),
    }),
    Detail: lcm.ProductDetail,
  },
  lp: {
    row: (task) => ({
      ...nameOf(task),
      ...stockOf(task),
      store: undefined,
      // As in the kind's own list, only tasks are due on a day.
      ...(task.category === 'task' && dueDateOf(task)),
      states: getViewTags(task),
    }),
    Detail: lp.ProductDetail,
  },
  aem: {
    row: (task) => ({
      qty: task.minimum_stock_proposed,
      unit: task.unit,
      weightVariable: task.weight_variable,
      date: formatCreatedAt('DD/MM/YYYY HH:mm')(task),
      states: minimumStockTags(task),
    }),
    Detail: aem.ProductDetail,
  },
  sap: {
    row: (task) => ({
      store: undefined,
      date: formatCreatedAt('DD/MM/YYYY')(task),
      states: requestTags(task),
    }),
    Detail: sap.ProductDetail,
  },
  apc: {
    row: (task) => ({
      store: undefined,
      competitor: task.competitor_description,
      competitorPrice: priceOrDash(task.price_competitor),
      ourPrice: priceOrDash(task.current_price),
      date: formatCreatedAt('DD/MM/YYYY HH:mm:ss')(task),
      states: competitionTags(task),
    }),
    Detail: apc.ProductDetail,
  },
};

export const summaryKind = (code: string): SummaryKind | undefined =>
  (SUMMARY_KINDS as Record<string, SummaryKind | undefined>)[code];
