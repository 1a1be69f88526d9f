import type { Service } from '../server/service';
import { approvalServices } from './approvals/erp-documents';
import { auditedItems } from './audited-items';
import { auth } from './auth/auth';
import { checklist } from './checklist/checklist';
import { customerService } from './customer-service';
import { directory } from './directory';
import { distributionCentre } from './distribution-centre/distribution-centre';
import { employeeDiscounts } from './employee-discounts';
import { gateway } from './gateway/gateway';
import { identity } from './identity/identity';
import { labelPricing } from './label-pricing';
import { material } from './material';
import { monitoring } from './monitoring';
import { params } from './params/params';
import { pictures } from './pictures/pictures';
import { push } from './push';
import { goodsReceipt } from './receiving/goods-receipt';
import { receivingGateway } from './receiving/receiving-gateway';
import { taxPortal } from './receiving/tax-portal';
import { requestTickets } from './request-tickets';
import { sales } from './sales/sales';
import { salesMaterial } from './sales/sales-material';
import { servicesSold } from './sales/services-sold';
import { salesReports } from './sales-reports';
import { security } from './security';
import { storage } from './storage';
import { storeService } from './stores';
import { supportTickets } from './support-tickets/support-tickets';
import { taskService } from './tasks/task-service';
import { till } from './till';
import { voucherService } from './vouchers';

/**
 * A stand-in for another service joins this list. `Service` says what it is made of. The smallest one to copy is
 * `label-pricing.ts`; `push.ts` also keeps data of its own.
 */
export const services: Service[] = [
  identity,
  auth,
  storeService,
  security,
  directory,
  requestTickets,
  employeeDiscounts,
  taskService,
  material,
  pictures,
  till,
  salesReports,
  sales,
  salesMaterial,
  servicesSold,
  monitoring,
  checklist,
  storage,
  push,
  params,
  ...approvalServices,
  gateway,
  goodsReceipt,
  receivingGateway,
  taxPortal,
  auditedItems,
  voucherService,
  supportTickets,
  distributionCentre,
  labelPricing,
  customerService,
];
