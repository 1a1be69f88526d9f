import { findPerson } from '../../group/people';
import type { Service } from '../../server/service';
import { orderApprovals } from './approvals';
import { donationRoutes } from './donations';
import { goodsMovements } from './goods-movements';
import { invoiceExits } from './invoice-exits';
import { minimumStock } from './minimum-stock';
import { storeOrders } from './store-orders';
import { validityBrigade } from './validity-brigade';

/** The ERP's procedures. Many refuse with status 200 and a text. */
export const gateway: Service = {
  base: '/svc/gateway',
  withToken: {
    ...orderApprovals,
    ...donationRoutes,
    ...goodsMovements,
    ...invoiceExits,
    ...minimumStock,
    ...storeOrders,
    ...validityBrigade,
  },
  withApiKey: {
    // The app only asks here whether somebody may reset the count of an invoice.
    'POST /v1/permissions': ({ world, body }) => {
      const hasPermission = findPerson(world, body.user_ad)?.rights.includes('RECEIVING_PROTOCOL');
      return { permissions: hasPermission ? [{ hasPermission }] : [] };
    },
  },
};
