import { createErpApprovalSource } from '@mobile/approval-kind';

/** A supplier's invoice to be paid. FB60 is the ERP's name for its entry. */
export interface Fb60Invoice {
  category?: string;
  /** The approval's number, by which users know it. */
  orderId?: string;
  orderValue?: number | string;
  orderValueCurrency?: string;
  /** The supplier. */
  clientDescription?: string;
  clientId?: string;
  companyDescription?: string;
  /** The number of its entry in the books. */
  documentId?: string;
  /** The year of those books. */
  exerciseYear?: string;
  store?: string;
  expirationDate?: string;
  /** Notes, one a line. */
  observation?: string;
}

export const fb60InvoiceSource = createErpApprovalSource<Fb60Invoice>({
  category: 'fb60',
  cacheKey: '@approvalFbmodule',
});
