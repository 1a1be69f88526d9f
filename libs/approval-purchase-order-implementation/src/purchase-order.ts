import { erpApprovals } from '@mobile/approval-kind';

export interface PurchaseOrderItem {
  productDescription?: string;
  productId?: string;
  /** As all its prices, in the order's currency. */
  priceTotal?: number | string;
  priceUnit?: number | string;
  quantity?: number | string;
  deliveryDate?: string;
  store?: string;
}

/** What the group is about to order from a supplier. */
export interface PurchaseOrderApproval {
  category?: string;
  orderId?: string;
  supplierName?: string;
  supplierCod?: string;
  companyName?: string;
  orderValue?: number | string;
  currency?: string;
  createdAt?: string;
  createdBy?: string;
  termOfPayment?: string;
  items?: PurchaseOrderItem[];
}

export const purchaseOrders = erpApprovals<PurchaseOrderApproval>({
  name: 'purchaseOrder',
  cacheKey: '@approvalPomodule',
});
