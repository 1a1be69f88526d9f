import type { IProduct } from '@mobile/ondra-br-common-components';
import { formatQuantity } from '@mobile/platform';
import {
  AlertDetail,
  type DetailProps,
  type Fact,
  onlineVisitsFact,
  productTags,
  receiptFact,
  ShelfQuestion,
  soldOutTag,
} from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import { ANE_MOTIVE, ARE_MOTIVE_LIST_FALSE, ARE_MOTIVE_LIST_TRUE } from '../motives';
import type { IRupture } from '../rupture';
import { Substitution } from './Substitution';

const MOTIVE_TITLE = 'Justifique porque o produto não foi enviado para o cliente';

/** An online order that lacked a product: was the product found in the store, and why was it not sent? */
export default function AREComponentDetail(props: DetailProps<IRupture>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  return (
    <AlertDetail
      {...props}
      title="Alerta de Ruptura de E-commerce"
      hidesAreaTag // neither "Tarefa" nor "Resumo" stands beside the title
      tags={product && productTags(product, soldOutTag(product.stockInventory))}
      facts={[
        onlineVisitsFact(task),
        receiptFact(product, productLoading),
        getWeekSalesFact(product, productLoading),
      ]}
      question={
        <ShelfQuestion
          label="O produto foi encontrado?"
          onYes={{ title: MOTIVE_TITLE, motives: ARE_MOTIVE_LIST_TRUE }}
          onNo={{ title: MOTIVE_TITLE, motives: ARE_MOTIVE_LIST_FALSE }}
          closeTask={
            task &&
            finishTask &&
            ((isThere, reasonFields) =>
              finishTask({
                ...task,
                ...reasonFields,
                product_was_gondola: isThere,
                // The product was in the stock room and not on its shelf: a restocking task follows.
                create_rg_task: reasonFields?.reason === ANE_MOTIVE,
              }))
          }
        />
      }
    >
      {task?.is_product_replaced && <Substitution task={task} store={store?.Loja} />}
      {task && !task.is_product_replaced && <LostSale {...task} />}
    </AlertDetail>
  );
}

/**
 * The service sends a week's sales as `orderFrequency`. They are known only of products that the store has received.
 */
const getWeekSalesFact = (product?: IProduct, isLoading?: boolean): Fact => ({
  label: 'Venda na semana',
  value: (product?.invoiceEntryDate && product.orderFrequency) || '-',
  isLoading,
});

const LostSale = ({ qty_sale, qtd_undelivered, unit }: IRupture) => (
  <XAlert type="error" title="Perda de venda">
    Vendemos {formatQuantity(qty_sale ?? 0, { unit })} e a quantidade não entregue foi{' '}
    {formatQuantity(qtd_undelivered ?? 0, { unit })}
  </XAlert>
);
