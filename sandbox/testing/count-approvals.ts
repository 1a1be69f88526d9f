import type { Sandbox } from '../index';
import { type ApprovalKind, approvalKinds } from '../services/approvals/approvals';

const ORDER_KINDS: ApprovalKind[] = ['retail', 'sales'];
const DOCUMENT_KINDS = approvalKinds.filter((kind) => !ORDER_KINDS.includes(kind));

/**
 * How many approvals wait for the store manager, as the app should count them: documents and retail orders wherever
 * they are from, but sales and tasks of the chosen store alone.
 */
export function countApprovals(sandbox: Sandbox, store = 'B031') {
  const documents = DOCUMENT_KINDS.flatMap((kind) => sandbox.approvals('manager', kind));
  const orders = sandbox.approvals('manager', 'retail');
  const sales = sandbox.approvals('manager', 'sales').filter((sale) => sale.store === store);
  const tasks = sandbox.tasks({
    store,
    type: { $in: ['ae', 'muh'] },
    state: 'PENDING',
    internal_status: 'TO_MANAGER_APPROVAL',
  });
  return documents.length + orders.length + sales.length + tasks.length;
}
