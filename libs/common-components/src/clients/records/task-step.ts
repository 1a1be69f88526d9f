/** The steps at which somebody has a task in hand, for the kinds that go from person to person. */
interface IWorkflowSteps {
  /** Stock adjustment. The last two are done outside of this app. */
  ae: /** An alert on negative stock, for which the manager may order a count. */
    | 'AWAIT_DECISION'
    | 'TO_CHECKER'
    | 'TO_PREVENTION'
    | 'TO_MANAGER_APPROVAL'
    | 'TO_ASSISTANT_TOMA'
    | 'TO_ASSISTANT_APPROVAL';
  /** Wholesale stock adjustment: the first one counts, the others approve in this order. */
  aea: 'TO_STOCK_MANAGER' | 'TO_MANAGER_APPROVAL' | 'TO_STOCK_MANAGER_ADMIN';
  /** Clearance. */
  lp: 'NOT_VIEWED' | 'VIEWED';
  /** Water-meter reading. */
  muh: 'PENDING' | 'TO_MANAGER_APPROVAL';
}

export type WorkflowStep<Kind extends keyof IWorkflowSteps> = IWorkflowSteps[Kind];

/** How a task has ended, once nobody has it in hand any more. */
type Outcome =
  | 'COMPLETED'
  | 'REJECTED'
  | 'DISCARTED'
  /** Counted for another store's request, which changes no stock. */
  | 'ADJUSTED_NOT_NEED'
  /** An approved `aea`. The ERP is updated outside of this app. */
  | 'TO_UPDATE_ERP'
  /** An approved `sap`, as is `JUSTIFIED_COMPLETED`: to this app both are the same. */
  | 'SENDED_TO_ERP'
  | 'JUSTIFIED_COMPLETED';

/** Where a task stands in the workflow of its kind. */
export type TaskStep = WorkflowStep<keyof IWorkflowSteps> | Outcome;
