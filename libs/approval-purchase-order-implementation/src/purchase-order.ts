import { createErpApprovalSource } from '@mobile/approval-kind';
import { path, type ReadPermit } from '@mobile/platform';

export interface PurchaseOrderItem {
  productDescription?: string;
  productId?: string;
  /** In the order's currency, like `priceUnit`. */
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

const documents = createErpApprovalSource<PurchaseOrderApproval>({
  category: 'purchaseOrder',
  cacheKey: '@approvalPomodule',
});

export const purchaseOrderSource = {
  ...documents,
  /** The buyer's lines about an order. The service calls them its detail. */
  getBuyerNotes(this: ReadPermit, orderId?: string) {
    return documents.service.get(this, path`/list/approvals/detail/${orderId}`);
  },
};
