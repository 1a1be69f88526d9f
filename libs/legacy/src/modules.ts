import accountability from '@mobile/approval-accountability-implementation';
import approvalCenter from '@mobile/approval-center-source';
import fb60Invoices from '@mobile/approval-fb60-implementation';
import paymentProposals from '@mobile/approval-payment-proposal-implementation';
import maintenanceRequisitions from '@mobile/approval-purchase-maintenance-implementation';
import purchaseOrders from '@mobile/approval-purchase-order-implementation';
import purchaseRequisitions from '@mobile/approval-purchase-requisition-implementation';
import retailOrders from '@mobile/approval-retail-source';
import wholesaleSales from '@mobile/approval-sales-source';
import priceChangeAudit from '@mobile/audit-lcm-source';
import checklist from '@mobile/checklist-source';
import distributionCentre from '@mobile/distribution-center-implementation';
import donations from '@mobile/donnations-source';
import coinExchange from '@mobile/exchange-currency';
import type { FeatureModule } from '@mobile/feature-kit';
import home from '@mobile/home-source';
import materialConsult from '@mobile/material-consult-source';
import monitoring from '@mobile/monitoring-source';
import profile from '@mobile/my-profile-source';
import onlineSales from '@mobile/online-sales-implementation';
import servicesSales from '@mobile/online-services-implementation';
import storeOrders from '@mobile/order-store-source';
import shelfAudit from '@mobile/price-audit-source';
import protocolGeneration from '@mobile/protocol-generation-source';
import goodsMovements from '@mobile/qid-source';
import goodsReceipt from '@mobile/received-merchandise-source';
import scanner from '@mobile/scanner-module-source';
import storeManagement from '@mobile/store-management-source';
import ae from '@mobile/task-ae-source';
import aea from '@mobile/task-aea-source';
import aem from '@mobile/task-aem-source';
import amv from '@mobile/task-amv-source';
import apc from '@mobile/task-apc-source';
import apv from '@mobile/task-apv-source';
import are from '@mobile/task-are-source';
import asv from '@mobile/task-asv-source';
import av from '@mobile/task-av-source';
import taskCenter from '@mobile/task-center-source';
import ee from '@mobile/task-ee-source';
import lp from '@mobile/task-lp-source';
import muh from '@mobile/task-muh-source';
import taskSummary from '@mobile/task-resume-source';
import rg from '@mobile/task-rg-source';
import priceChanges from '@mobile/task-sap-source';
import tools from '@mobile/tools-source';
import supportTickets from '@mobile/tovi-solutions-center-implementation';
import invoiceExits from '@mobile/validate-nfe-source';
import validityBrigade from '@mobile/validity-brigade-source';
import receivingProtocol from './pages/tools/tool-receiving-protocol';

/**
 * The app's modules. The shortest names are codes of tasks, such as `ae` for stock adjustments. A new module joins with
 * its import and its name here, and opens at its `defaultPath` and every path below it: no other module lies there.
 */
export const modules: FeatureModule[] = [
  home,
  profile,
  scanner,
  taskCenter,
  materialConsult,
  monitoring,
  ae,
  aea,
  aem,
  amv,
  apc,
  apv,
  are,
  asv,
  av,
  ee,
  lp,
  priceChanges,
  priceChangeAudit,
  shelfAudit,
  muh,
  taskSummary,
  tools,
  storeManagement,
  invoiceExits,
  storeOrders,
  goodsMovements,
  rg,
  checklist,
  approvalCenter,
  accountability,
  fb60Invoices,
  paymentProposals,
  maintenanceRequisitions,
  purchaseOrders,
  purchaseRequisitions,
  retailOrders,
  wholesaleSales,
  goodsReceipt,
  protocolGeneration,
  receivingProtocol,
  distributionCentre,
  onlineSales,
  servicesSales,
  donations,
  validityBrigade,
  coinExchange,
  supportTickets,
];
