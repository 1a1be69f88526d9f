import type { TaskKind } from '../clients/records';

/** Which kinds of tasks this build switches on. A module that is off keeps its address, but no menu leads to it. */
export const TASK_STATUS: Record<TaskKind, boolean> = {
  aea: false,
  av: true,
  rg: true,
  asv: true,
  ee: true,
  ae: true,
  lp: true,
  sap: true,
  apv: true,
  muh: true,
  are: true,
  aem: true,
  apc: true,
  amv: true,
  lcm: true,
};

const OTHER_MODULES = {
  audit_price: true,
  exchange_currency: false,
  validity_brigate: true,
  order_store: true,
  check_nfe: true,
  donnations: true,
  qid: true,
  receiving_protocol: true,
  receive_merchandise: true,
  resume_tasks: true,
  online_sales: true,
  online_service_sales: true,
  checklist: true,
  my_operation_cd: true,
  material_consult: true,
  material_consult_manager: true,
  approval_center: true,
  task_center: true,
  audit_center: true,
  employee_discount: true,
  veq_consult: true,
  store_selector: true,
  monitoring: false,
  solution_center: true,
};

export const MODULES_STATUS = { ...TASK_STATUS, ...OTHER_MODULES };
