import type { TaskStep } from './task-step';

/** The services' short names. libs/task-kind/src/task-kinds.ts has the titles. */
export type TaskKind =
  | 'ae'
  | 'aea'
  | 'aem'
  | 'amv'
  | 'apc'
  | 'apv'
  | 'are'
  | 'asv'
  | 'av'
  | 'ee'
  | 'lcm'
  | 'lp'
  | 'muh'
  | 'rg'
  | 'sap';

export type TaskState =
  /** Open. */
  | 'PENDING'
  /** Among the label jobs being printed. */
  | 'PROCESSING'
  | 'COMPLETED'
  | 'CANCELED'
  /** Set by this app for an `ae` that a user discards. */
  | 'DISCARTED'
  /** An entry of a tool's list, not a task yet. */
  | 'IS_TOOL';

/** The role in which somebody acted. The last three are the service's own. */
export type TaskRole =
  | 'MANAGER'
  | 'USER'
  | 'CHECKER'
  | 'PREVENTION'
  | 'STOCK_MANAGER'
  | 'STOCK_MANAGER_ADMIN'
  | 'SYSTEM'
  | 'ASSISTANT_TOMA'
  | 'ASSISTANT_APPROVE';

/** What was done. The last two are written by the service only. */
export type TaskAction =
  | 'STARTED'
  | 'COUNTED'
  | 'APPROVED'
  | 'AUTO_APPROVED'
  | 'RETURNED'
  | 'REJECTED'
  | 'DISCARTED'
  | 'JUSTIFIED'
  | 'CREATED'
  | 'AUTO_COMPLETED';

/** One step of a task; added at the end of its history and never edited. */
export interface ITaskHistory {
  /** A true instant, in ISO 8601. */
  date_action: string;
  /** The login. */
  userad_action: string;
  username_action: string;
  type_user_action: TaskRole;
  type_action: TaskAction;
  justification_action?: string | null;
  count_sales_hall?: number;
  count_deposit?: number;
  /** On wholesale counts: the ERP's kind of stock change, such as "313 - Entrada para acerto de Inv." */
  operation?: string;
  /** On wholesale counts: "store", or "exchange" for goods set aside. */
  place?: string;
}

/**
 * A task as the task service keeps it, read and written whole. A kind with fields of its own extends it. Where the
 * service sends something else, `parseTask` in tasks-client.ts puts it right.
 */
export interface ITask {
  _id: string;
  /** The name by which live updates and selections know the task. */
  hash: string;

  type: TaskKind;
  /** Price-change audits (`lcm`) are audits. Some `aea` and `lp` are entries of a tool's list, not tasks yet. */
  category: 'task' | 'audit' | 'tool';
  country: string;
  state: TaskState;
  internal_status?: TaskStep;
  /** The code of what raised it; `origin2Desc` has the words. */
  origin?: string;
  /** Store time, written as if it were UTC. */
  created_at: string;
  /** The period, in UTC, of wholesale stock adjustments and of some clearances. */
  start_at?: string;
  end_at?: string;

  store: string;
  flag_id?: number;
  flag_name?: string;
  region_id?: number;
  region_name?: string;

  /** The creator's login. */
  user?: string;
  user_name?: string;
  user_role?: string;
  /** "app" for tasks raised here. */
  generate_by?: string;

  /** The product as it was when the task was made. Water-meter readings have none. */
  sku: string;
  ean: string;
  product_name: string;
  product_img?: string;
  unit?: string;
  brand?: string;
  sector?: string;
  section?: string;
  curve?: string;
  stock?: number | null;
  current_price?: number | null;

  history?: ITaskHistory[];

  /** A true instant, unlike `created_at`. So is `date_closed`. */
  updated_at?: string;
  date_closed?: string;
  /** Who closed it, by name. */
  user_closed?: string;
  /** Picked from a list. */
  reason?: string;
  /** The user's own words. */
  justification?: string;
  /** Whether the product was on the shelf. */
  product_was_gondola?: boolean;
  /** Whether the user's answer asks for a further task, of the kind in the name. */
  create_rg_task?: boolean;
  create_ae_task?: boolean;
  create_ee_task?: boolean;
  create_sap_task?: boolean;
  /** What the central team answers to a request, such as for another minimum stock. */
  response_to_store?: string;
}

/** A label task on its way to a printer. */
export interface IPrintJob extends ITask {
  quantity_labels_sent: number;
  printer_type: 'mobile' | 'pricefy';
  mobile_printer?: string;
  /** The label models of the store's mobile printers. Only the service reads them. */
  tags_types_available?: { id: string; label: string }[];
  /** Written by the service when a job fails. */
  error_count?: number;
  error_message?: string | null;
}
