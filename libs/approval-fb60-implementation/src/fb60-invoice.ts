import { createErpApprovalSource } from '@mobile/approval-kind';

/** A supplier's invoice to be paid. The ERP calls its entry FB60. */
export interface Fb60Invoice {
  /** The kind of approval. */
  category?: string;
  /** The approval's number for users. */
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
