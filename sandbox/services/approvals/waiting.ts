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
import type { Approval, Seed } from './seed/seed';
import { wholesaleSales } from './seed/wholesale-sales';

/** What waits at the start, by the services' names for the kinds. "fb60" are invoices to be paid. */
const SEEDS = {
  accountability: expenseReports,
  fb60: fb60Invoices,
  paymentProposal: paymentProposals,
  purchaseMaintenance: maintenance,
  purchaseOrder: purchaseOrders,
  purchaseRequisition: requisitions,
  retail: retailOrders,
  sales: wholesaleSales,
} satisfies Record<string, Seed>;

export type ApprovalKind = keyof typeof SEEDS;
export const approvalKinds = Object.keys(SEEDS) as ApprovalKind[];

const APPROVERS: PersonName[] = ['manager', 'director', 'office'];

const lists = perWorld((world) => {
  const known = new Map<string, Approval[]>();
  return (login: string, kind: ApprovalKind): Approval[] => {
    const key = `${login} ${kind}`;
    const list = known.get(key) ?? seedFor(world, login, kind);
    known.set(key, list);
    return list;
  };
});

function seedFor(world: World, login: string, kind: ApprovalKind): Approval[] {
  const place = APPROVERS.findIndex((name) => people(world)[name].login === login);
  if (place < 0) return [];
  return SEEDS[kind]({ world, place, random: createRandom(`${kind} ${login}`) });
}

/** What waits for somebody. A record reads the same at every call, since a decision sends it back whole. */
export const waitingFor = (world: World, login: string, kind: ApprovalKind): Approval[] =>
  lists(world)(findPerson(world, login)?.login ?? '', kind);

/** Takes the decision, unless something stands in its way or it was taken before. */
export function takeDecision(
  world: World,
  login: string,
  kind: ApprovalKind,
  isMeant: (record: object) => boolean,
): void {
  const waiting = waitingFor(world, login, kind);
  const place = waiting.findIndex(({ record }) => isMeant(record));
  const found = waiting[place];
  if (!found) throw new HttpError(409, { message: 'Documento já liberado ou inexistente' });
  if (found.obstacle) throw new HttpError(found.obstacle.status, found.obstacle.body);
  waiting.splice(place, 1);
}
