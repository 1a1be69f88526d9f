/**
 * What a kind of approvals is made of: `createErpApprovalSource` (for documents of finance and maintenance) or
 * `createGatewayApprovalSource` (for stores' and wholesale orders) ask what waits and send the decisions, and
 * `createApprovalKind` makes the screens. The approval center tells a kind's `initModule` which service to ask:
 * `erpService` or `gatewayService`.
 */
export type { FetchMode, LoadStatus } from './approvals/approval-cache';
export { subscribeToDecisions } from './approvals/decided';
export { createErpApprovalSource, erpService } from './approvals/erp-approval-source';
export {
  createGatewayApprovalSource,
  type GatewayService,
  gatewayService,
} from './approvals/gateway-approval-source';
export { ItemCards } from './detail/ItemCards';
export { TextLines } from './detail/TextLines';
export type { GatewayOrder, GatewayOrderProduct } from './gateway-orders/gateway-order';
export { gatewayOrderSettings } from './gateway-orders/gateway-order-settings';
export type { ApprovalFacts } from './kind/approval-kind-settings';
export { createApprovalKind } from './kind/create-approval-kind';
export type { Requisition } from './requisitions/requisition';
export { requisitionSettings } from './requisitions/requisition-settings';
export {
  currencyApproval as formatInCurrency,
  formatDate,
  formatReais,
  joinTexts,
} from './rules/formats';
export { createLocalize } from './texts/localize';
