import { clock, isDayGiven, parseDay, parseNumber, parseTime } from '@mobile/platform';
import dayjs from 'dayjs';
import type { IStore } from '../models';
import type { IProduct, ITaskHistory } from './records';

/** Every task that the app raises is built here. `InjectorClient` sends it. */

/** A product of the product service, or what an earlier task remembers of one. */
export type TaskProduct = Partial<IProduct> & {
  /** What the tills charge. For labels alone: other kinds take it as `pricePDV`. */
  priceDizezuvu?: string | number;
};

interface IOrigin {
  /** The code of the screen or task that the new task comes from. */
  origin?: string;
}

/** What each kind of task needs besides product, store and user. */
export interface ITaskCustomData {
  /** Stock adjustment. */
  ae: IOrigin;
  /** Restocking. */
  rg: IOrigin;
  /** Label emission. */
  ee: IOrigin & { priceNew?: string | number };
  /** Minimum stock: every member goes into the task, over what is there. */
  aem: IOrigin & Record<string, unknown>;
  /** Validity alert. The date is an ISO text. */
  av: IOrigin & { validityDate?: string };
  /** A competitor's price. */
  apc: IOrigin & {
    /** What the tills (PDV) charge. */
    pricePDV?: number;
    competitorId?: string;
    competitorDescription?: string;
    priceCompetitor?: number;
    picture?: string;
    comments?: string;
    isPromo?: boolean;
  };
  /** Price change. */
  sap: IOrigin & {
    /** The alert or clearance that led here. */
    task_asv_id?: string;
    task_lp_id?: string;
    pricePDV?: number;
    comments?: string;
    picture?: string;
    motive_type?: string;
    proposed_margin?: string | number;
    proposed_price?: number;
    /** What is wrong with a price, and where it stands: see `motives.ts`. */
    price_type?: string[];
    price_type_other?: string;
    price_place?: string[];
    price_place_other?: string;
    competitor_name?: string;
    /** Hours. */
    price_validity?: number;
    product_validity?: string | Date;
    /** How much of the product there is too much, or in poor quality. */
    overstocked?: number;
    bad_quality?: number;
  };
}

export type CreatableKind = keyof ITaskCustomData;

export interface ITaskCreator {
  login: string;
  name: string;
  title?: string;
}

interface IGiven<Kind extends CreatableKind> {
  product: TaskProduct;
  customData: ITaskCustomData[Kind];
  store: IStore;
  creator: ITaskCreator;
}

const kindFields: { [Kind in CreatableKind]: (given: IGiven<Kind>) => object } = {
  ae: ({ product, creator }) => ({
    stock_origin: product.storage,
    internal_status: 'TO_CHECKER',
    weight_variable: product.weightVariable,
    history: [
      {
        date_action: dayjs(clock.now()).format(),
        userad_action: creator.login,
        username_action: creator.name,
        // Whoever raises the task.
        type_user_action: 'MANAGER',
        type_action: 'STARTED',
      },
    ] satisfies ITaskHistory[],
  }),

  rg: ({ product }) => ({
    flag_promo: parseDay(product.promotionEndDate) !== undefined,
    flag_no_stock: numberOf(product.stockInventory) <= 0,
    flag_date_critical: false, // only the service's own tasks have it
    last_product_replacement_date:
      product.invoiceEntryDate && product.invoiceEntryTime
        ? storeInstant(product.invoiceEntryDate, product.invoiceEntryTime)
        : undefined,
    last_product_replacement_amount: numberOf(product.invoiceAmount ?? 0),
  }),

  ee: ({ product, customData }) => {
    const till = numberOf(product.priceDizezuvu ?? 0);
    const current = numberOf(product.priceCurrent ?? 0);
    return {
      old_price: till,
      new_price: numberOf(customData.priceNew ?? product.priceCurrent ?? 0),
      // `Object.is` takes two prices that can't be read, and so are NaN, for the same.
      divergence: !Object.is(till, current),
      divergence_price: toCents(current - till),
    };
  },

  aem: ({ customData }) => customData,

  av: ({ product, customData }) => ({
    date_validity: customData.validityDate || startOfDay(product.brigadeValidity),
    validity_quantity: numberOf(product.brigadeCreateQty ?? 0),
    date_brigade: startOfDay(product.brigadeDate),
  }),

  apc: ({ product, customData }) => ({
    price_pdv: customData.pricePDV,
    ...margins(product),
    competitor_id: customData.competitorId,
    competitor_description: customData.competitorDescription,
    price_competitor: customData.priceCompetitor,
    picture: customData.picture,
    comments: customData.comments,
    is_promotion: customData.isPromo,
  }),

  sap: ({ product, customData, store }) => ({
    task_asv_id: customData.task_asv_id,
    task_lp_id: customData.task_lp_id,
    price_pdv: customData.pricePDV,
    ...margins(product),
    price_pmz: numberOf(product.pricePmz ?? 0),
    comments: customData.comments,
    picture: customData.picture ?? '',
    request: {
      motive_type: customData.motive_type,
      proposed_margin: numberOf(customData.proposed_margin ?? 0),
      proposed_price: customData.proposed_price,
      price_type: customData.price_type,
      price_type_other: customData.price_type_other,
      price_place: customData.price_place,
      price_place_other: customData.price_place_other,
      competitor_name: customData.competitor_name,
      price_validity: customData.price_validity,
      product_validity: customData.product_validity,
      stores: store.id,
      overstocked: customData.overstocked,
      bad_quality: customData.bad_quality,
    },
  }),
};

export const isCreatable = (kind: string): kind is CreatableKind => Object.hasOwn(kindFields, kind);

/** Members without a value are left out of the JSON. */
export function buildTask<Kind extends CreatableKind>(type: Kind, given: IGiven<Kind>) {
  const { product, customData, store, creator } = given;
  return {
    type,
    category: 'task',
    country: 'br',
    state: 'PENDING',
    // Store time, written as if it were UTC.
    created_at: clock.today().toISOString(),
    store: store.id,
    origin: customData.origin,
    flag_id: store.flag_id,
    flag_name: store.flag_flag,
    region_id: store.region_id,
    region_name: store.region_description,
    user_name: creator.name,
    user: creator.login,
    user_role: creator.title?.toUpperCase() || 'SEM CARGO',
    generate_by: 'app',
    sku: product.sku?.toString(),
    product_name: product.longName,
    ean: product.ean?.toString(),
    unit: product.basicUnit,
    brand: product.brandName,
    sector: product.sectorValue,
    section: product.sectionValue,
    curve: product.curve,
    stock: numberOf(product.stockInventory),
    current_price: numberOf(product.priceCurrent),
    product_img: product.imageUrl,
    ...kindFields[type](given),
  };
}

const margins = (product: TaskProduct) => ({
  margin_current: numberOf(product.marginCurrent ?? 0),
  margin_regular: numberOf(product.marginRegular ?? 0),
  stock_days_current: product.stockDaysCurrent,
});

/** What is missing or no number becomes NaN, and goes out as null; with `?? 0`, a missing one as 0. */
function numberOf(value: unknown): number {
  return parseNumber(value) ?? Number.NaN;
}

/** Differences of decimals are a little off. */
const toCents = (price: number) => Math.round(price * 100) / 100;

/** Midnight by this device's time zone; null for an unreadable day, and nothing without one. */
const startOfDay = (date?: string) =>
  isDayGiven(date) ? new Date(`${parseDay(date)}T00:00`).toJSON() : undefined;

/** The instant of a day and a time in Brasília; null when they can't be read. */
const storeInstant = (date: string, time: string) =>
  new Date(`${parseDay(date)}T${parseTime(time)}-03:00`).toJSON();
