import { formatDate, formatInCurrency, ItemCards, TextLines } from '@mobile/approval-kind';
import { LoadFailed, useFetch } from '@mobile/feature-kit';
import { localize } from './localize';
import {
  type PurchaseOrderApproval,
  type PurchaseOrderItem,
  purchaseOrderSource,
} from './purchase-order';

export function NotesAndProducts({ approval }: { approval: PurchaseOrderApproval }) {
  const { orderId, currency, items } = approval;
  const {
    data: notes,
    isLoading,
    hasFailed,
    refetch,
  } = useFetch({
    queryKey: ['notes', orderId],
    async queryFn({ readFrom }) {
      // Throws when the call fails. Without a list in the answer, there are no notes.
      const { data } = await readFrom(purchaseOrderSource).getBuyerNotes(orderId);
      return Array.isArray(data) ? data : [];
    },
  });
  return (
    <>
      {hasFailed ? (
        <LoadFailed title={localize('ERROR_NOTES')} onRetry={refetch} />
      ) : (
        <TextLines lines={notes} isLoading={isLoading} />
      )}
      <ItemCards<PurchaseOrderItem>
        items={items}
        factsOf={(it) => ({
          header: [it.productDescription, it.productId],
          value: formatInCurrency(it.priceTotal, currency),
          rows: [
            { label: localize('LABEL_QUANTITY'), value: it.quantity },
            {
              label: localize('LABEL_UNIT_VALUE'),
              value: formatInCurrency(it.priceUnit, currency),
            },
            { label: localize('LABEL_DELIVERY_DATE'), value: formatDate(it.deliveryDate) },
            { label: localize('LABEL_STORE'), value: it.store },
          ],
        })}
      />
    </>
  );
}
