import {
  currencyApproval,
  formatDate,
  ItemCards,
  type Localize,
  TextLines,
  useLoaded,
} from '@mobile/approval-kind';
import { LoadFailed } from '@mobile/feature-kit';
import { path } from '@mobile/platform';
import { useCallback } from 'react';
import {
  type PurchaseOrderApproval,
  type PurchaseOrderItem,
  purchaseOrders,
} from './purchase-order';

interface OrderLinesProps {
  approval: PurchaseOrderApproval;
  localize: Localize;
}

/** What the buyer wrote to the order, and what it is about. */
export function OrderLines({ approval, localize }: OrderLinesProps) {
  const { orderId, currency, items } = approval;
  const getOrderDetail = useCallback(async () => {
    const { data } = await purchaseOrders.service.get(path`/list/approvals/detail/${orderId}`);
    return Array.isArray(data) ? data : [];
  }, [orderId]);
  const { value: lines, isLoading, hasFailed, load } = useLoaded(getOrderDetail);
  return (
    <>
      {hasFailed ? (
        <LoadFailed title={localize('ERROR_LOAD_LINES')} load={load} />
      ) : (
        <TextLines lines={lines} isLoading={isLoading} />
      )}
      <ItemCards<PurchaseOrderItem>
        items={items}
        factsOf={(it) => ({
          header: [it.productDescription, it.productId],
          value: currencyApproval(it.priceTotal, currency),
          rows: [
            { label: localize('LABEL_QUANTITY'), value: it.quantity },
            {
              label: localize('LABEL_UNIT_VALUE'),
              value: currencyApproval(it.priceUnit, currency),
            },
            { label: localize('LABEL_DELIVERY_DATE'), value: formatDate(it.deliveryDate) },
            { label: localize('LABEL_STORE'), value: it.store },
          ],
        })}
      />
    </>
  );
}
