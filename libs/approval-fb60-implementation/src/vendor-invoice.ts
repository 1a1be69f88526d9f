import { erpApprovals } from '@mobile/approval-kind';

/** An invoice that the group has to pay, once the user agrees. */
export interface VendorInvoice {
  category?: string;
  orderId?: string;
  orderValue?: number | string;
  orderValueCurrency?: string;
  /** Whom it is from. */
  clientDescription?: string;
  clientId?: string;
  companyDescription?: string;
  documentId?: string;
  /** The year of its books. */
  exerciseYear?: string;
  store?: string;
  expirationDate?: string;
  /** A line a note. */
  observation?: string;
}

export const vendorInvoices = erpApprovals<VendorInvoice>({
  name: 'fb60',
  cacheKey: '@approvalFbmodule',
});
