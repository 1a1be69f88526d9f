import { formatQuantity } from '@mobile/platform';
import {
  AlertDetail,
  type DetailProps,
  onlineVisitsFact,
  productTags,
  receiptFact,
  restockReason,
  ShelfQuestion,
  soldOutTag,
} from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import type { ILostSale } from '../lost-sale';
import { getMotives } from '../motives';

/** A lost sale: is the product on its shelf, and if so, why does it not sell? */
export default function APVComponentDetail(props: DetailProps<ILostSale>) {
  const { selectTask: task, product, productLoading, finishTask } = props;
  return (
    <AlertDetail
      {...props}
      title="Alerta de Perda de Venda"
      tags={product && productTags(product, soldOutTag(product.stockInventory))}
      facts={[onlineVisitsFact(task), receiptFact(product, productLoading)]}
      question={
        <ShelfQuestion
          task={task}
          label="O produto se encontra na gôndola ?"
          onYes={{
            title: 'Você sabe por que o produto está perdendo vendas ?',
            motives: getMotives(task?.origin),
            allowsOwnText: true,
          }}
          onNo={{ text: 'Ao confirmar será criado um alerta para reabastecer a gôndola.' }}
          noticeForNo={<XAlert type="info" title="Será solicitado o reabastecimento da gôndola!" />}
          closeTask={
            task &&
            finishTask &&
            ((isThere, reasonFields) =>
              finishTask((currentProduct) => ({
                ...task,
                ...(reasonFields ?? { reason: restockReason(task, currentProduct) }),
                product_was_gondola: isThere,
                create_rg_task: !isThere,
              })))
          }
        />
      }
    >
      {task && <SoldAndExpected {...task} />}
    </AlertDetail>
  );
}

/**
 * Alerts of the origin "APV", which may be in small letters, are about sales in the store, all others about orders not
 * delivered whole.
 */
const SoldAndExpected = (task: ILostSale) => (
  <XAlert type="info" title={`Vendemos ${formatQuantity(task.qty_sale ?? 0, task)}`}>
    {task.origin?.toLowerCase() === 'apv'
      ? `e a venda mínima prevista é de ${formatQuantity(task.minimum_qty_sale ?? 0, task)}`
      : `e a quantidade não entregue foi ${formatQuantity(task.qtd_undelivered ?? 0, task)}`}
  </XAlert>
);
