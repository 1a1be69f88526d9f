/**
 * Kinds of tasks, by the services' short names. Another one also goes into `seed/index.ts`, where the compiler leads.
 */
const taskKinds = [
  'ae', // stock adjustment
  'aea', // stock adjustment in a wholesale store
  'aem', // another minimum stock
  'amv', // expired goods at the till
  'apc', // a competitor's price
  'apv', // lost sales
  'are', // an incomplete online order
  'asv', // a product without sales
  'av', // goods that expire soon
  'ee', // labels to print
  'lcm', // audit of a changed price
  'lp', // clearance sale
  'muh', // reading of the water meter
  'rg', // restocking
  'sap', // price change
] as const;
export type TaskKind = (typeof taskKinds)[number];

export interface TaskStep {
  date_action: string;
  userad_action?: string;
  username_action?: string;
  /** The role in which somebody acted, such as "CHECKER", and what they did, such as "COUNTED". */
  type_user_action: string;
  type_action: string;
  justification_action?: string | null;
  count_sales_hall?: number;
  count_deposit?: number;
  /** On counts in wholesale stores: how the stock changes, in the ERP's words, and where the goods are ("store"). */
  operation?: string;
  place?: string;
}

/** A task as the service keeps it: whole, with whatever members its kind has beyond these. */
export interface Task {
  _id: string;
  /** The id by which the service and the app know the task. `_id` only names it in requests that follow from it. */
  hash: string;
  type: TaskKind;
  category: 'task' | 'audit' | 'tool';
  state: string;
  store: string;
  created_at: Date;
  updated_at?: Date;
  date_closed?: Date;
  origin?: string;
  sku?: string;
  ean?: string;
  internal_status?: string;
  history?: TaskStep[];
  // biome-ignore lint/suspicious/noExplicitAny: each kind has members of its own
  [member: string]: any;
}
