/**
 * Kinds of tasks, by the services' short names. Another one also goes into `seed/index.ts`, where the compiler leads.
 */
export const kinds = [
  'ae',
  'aea',
  'aem',
  'amv',
  'apc',
  'apv',
  'are',
  'asv',
  'av',
  'ee',
  'lcm',
  'lp',
  'muh',
  'rg',
  'sap',
] as const;
export type Kind = (typeof kinds)[number];

export interface TaskStep {
  date_action: string;
  userad_action?: string;
  username_action?: string;
  type_user_action: string;
  type_action: string;
  justification_action?: string | null;
  count_sales_hall?: number;
  count_deposit?: number;
  operation?: string;
  place?: string;
}

/** A task as the service keeps it: whole, with whatever members its kind has beyond these. */
export interface Task {
  _id: string;
  hash: string;
  type: Kind;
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
