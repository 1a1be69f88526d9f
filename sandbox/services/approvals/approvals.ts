import { findPerson, type PersonName, people } from '../../group/people';
import { createRandom } from '../../server/random';
import { HttpError } from '../../server/responses';
import { perWorld, type World } from '../../server/world';
import { expenseReports } from './seed/expense-reports';
import { fb60Invoices } from './seed/fb60-invoices';
import { paymentProposals } from './seed/payment-proposals';
import { purchaseOrders } from './seed/purchase-orders';
import { maintenance, requisitions } from './seed/requisitions';
import { retailOrders } from './seed/retail-orders';
import type { Approval, ApprovalSeed } from './seed/seed';
import { wholesaleSales } from './seed/wholesale-sales';

/** What waits for approval at the start, by the services' names for the kinds. "fb60" are invoices to be paid. */
const SEEDS = {
  accountability: expenseReports,
  fb60: fb60Invoices,
  paymentProposal: paymentProposals,
  purchaseMaintenance: maintenance,
  purchaseOrder: purchaseOrders,
  purchaseRequisition: requisitions,
  retail: retailOrders,
  sales: wholesaleSales,
} satisfies Record<string, ApprovalSeed>;

export type ApprovalKind = keyof typeof SEEDS;
export const approvalKinds = Object.keys(SEEDS) as ApprovalKind[];

/** By their place here, they get documents with numbers of their own. */
const APPROVERS: PersonName[] = ['manager', 'director', 'office'];

const approvalLists = perWorld((world) => {
  const cache = new Map<string, Approval[]>();
  return (login: string, kind: ApprovalKind): Approval[] => {
    const key = `${login} ${kind}`;
    const list = cache.get(key) ?? seedFor(world, login, kind);
    cache.set(key, list);
    return list;
  };
});

function seedFor(world: World, login: string, kind: ApprovalKind): Approval[] {
  const approverIndex = APPROVERS.findIndex((name) => people(world)[name].login === login);
  if (approverIndex < 0) return [];
  return SEEDS[kind]({ world, approverIndex, random: createRandom(`${kind} ${login}`) });
}

/** Reads the same at every request, since a decision sends a record back whole. The login may be in any letter case. */
export const findApprovals = (world: World, login: string, kind: ApprovalKind): Approval[] =>
  approvalLists(world)(findPerson(world, login)?.login ?? '', kind);

/** Takes an approval off the list, unless it has a `refusal` or was decided before. */
export function decideApproval(
  world: World,
  login: string,
  kind: ApprovalKind,
  matches: (record: object) => boolean,
): void {
  const approvals = findApprovals(world, login, kind);
  const index = approvals.findIndex(({ record }) => matches(record));
  const found = approvals[index];
  if (!found) throw new HttpError(409, { message: 'Documento já liberado ou inexistente' });
  if (found.refusal) throw new HttpError(found.refusal.status, found.refusal.body);
  approvals.splice(index, 1);
}
