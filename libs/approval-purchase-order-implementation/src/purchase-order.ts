import { erpApprovals } from '@mobile/approval-kind';
import { type InsideAsk, path } from '@mobile/platform';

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

const documents = erpApprovals<PurchaseOrderApproval>({
  name: 'purchaseOrder',
  cacheKey: '@approvalPomodule',
});

export const purchaseOrders = {
  ...documents,
  /** What the buyer wrote to it. */
  getTexts(this: InsideAsk, orderId?: string) {
    return documents.service.get(this, path`/list/approvals/detail/${orderId}`);
  },
};
