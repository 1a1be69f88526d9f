import type { Routes, ServiceRequest } from '../../server/service';
import { type ApprovalKind, takeDecision, waitingFor } from '../approvals/waiting';

const routesOf = (kind: ApprovalKind): Routes => {
  const decide = ({ world, body }: ServiceRequest) => {
    takeDecision(world, body.user_ad, kind, (order) => 'hash' in order && order.hash === body.hash);
    return { message: 'OK' };
  };
  return {
    [`POST /v1/approvals/${kind}/list`]: ({ world, body }: ServiceRequest) =>
      waitingFor(world, body.user_ad, kind)
        .map(({ record }) => record)
        .filter(({ store }) => !body.store || store === body.store),
    [`POST /v1/approvals/${kind}/approve`]: decide,
    [`POST /v1/approvals/${kind}/reject`]: decide,
  };
};

/** Orders that somebody has to approve. */
export const orderApprovals: Routes = { ...routesOf('retail'), ...routesOf('sales') };
