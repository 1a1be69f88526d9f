import type { Routes, ServiceRequest } from '../../server/service';
import { type ApprovalKind, decideApproval, findApprovals } from '../approvals/approvals';

const createRoutes = (kind: ApprovalKind): Routes => {
  const takeOffList = ({ world, body }: ServiceRequest) => {
    decideApproval(
      world,
      body.user_ad,
      kind,
      (order) => 'hash' in order && order.hash === body.hash,
    );
    return { message: 'OK' };
  };
  return {
    [`POST /v1/approvals/${kind}/list`]: ({ world, body }: ServiceRequest) =>
      findApprovals(world, body.user_ad, kind)
        .map(({ record }) => record)
        .filter(({ store }) => !body.store || store === body.store),
    [`POST /v1/approvals/${kind}/approve`]: takeOffList,
    [`POST /v1/approvals/${kind}/reject`]: takeOffList,
  };
};

/** Orders that somebody has to approve. */
export const orderApprovals: Routes = { ...createRoutes('retail'), ...createRoutes('sales') };
