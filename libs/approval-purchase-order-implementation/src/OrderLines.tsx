import { currencyApproval, formatDate, ItemCards, TextLines } from '@mobile/approval-kind';
import { type From, LoadFailed, useAnswer } from '@mobile/feature-kit';
import { useCallback } from 'react';
import {
  type PurchaseOrderApproval,
  type PurchaseOrderItem,
  purchaseOrders,
} from './purchase-order';

/** The buyer's notes on the order, and its products. */
export function OrderLines({ approval }: { approval: PurchaseOrderApproval }) {
  const { orderId, currency, items } = approval;
  const getOrderDetail = useCallback(
    async (from: From) => {
      const { data } = await from(purchaseOrders).getTexts(orderId);
      return Array.isArray(data) ? data : [];
    },
    [orderId],
  );
  const { answer: lines, isComing, hasFailed, load } = useAnswer(getOrderDetail);
  return (
    <>
      {hasFailed ? (
        <LoadFailed title="Não foi possível carregar os textos do pedido" load={load} />
      ) : (
        <TextLines lines={lines} isLoading={isComing} />
      )}
      <ItemCards<PurchaseOrderItem>
        items={items}
        factsOf={(it) => ({
          header: [it.productDescription, it.productId],
          value: currencyApproval(it.priceTotal, currency),
          rows: [
            { label: 'Quantidade', value: it.quantity },
            { label: 'Valor unitário', value: currencyApproval(it.priceUnit, currency) },
            { label: 'Entrega', value: formatDate(it.deliveryDate) },
            { label: 'Loja', value: it.store },
          ],
        })}
      />
    </>
  );
}
