import {
  AlertDetail,
  amount,
  type DetailProps,
  type Fact,
  lastReceipt,
  productTags,
  receiptText,
  restockReason,
  ShelfQuestion,
  soldOutTag,
} from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import type { ILostSale } from '../lost-sale';
import { motivesFor } from '../motives';

export default function APVComponentDetail(props: DetailProps<ILostSale>) {
  const { selectTask: task, product, productLoading, finishTask } = props;
  const receipt = product && lastReceipt(product);
  const facts: Fact[] = [
    { label: 'Qtd visitas shopper', value: isOnline(task) ? (task?.lost_sales ?? 1) : undefined },
    {
      label: 'Última recepção',
      value: productLoading ? undefined : receipt ? receiptText(receipt) : '-',
    },
  ];
  return (
    <AlertDetail
      {...props}
      title="Alerta de Perda de Venda"
      tags={task && productTags(product, soldOutTag(product?.stockInventory))}
      facts={facts}
      question={
        <ShelfQuestion
          label="O produto se encontra na gôndola ?"
          onYes={{
            title: 'Você sabe por que o produto está perdendo vendas ?',
            motives: motivesFor(task?.origin),
            isTyped: true,
          }}
          onNo={{ text: 'Ao confirmar será criado um alerta para reabastecer a gôndola.' }}
          noNotice={<XAlert type="info" title="Será solicitado o reabastecimento da gôndola!" />}
          close={
            task &&
            finishTask &&
            ((isThere, motive = { reason: restockReason(product) }) =>
              finishTask({
                ...task,
                ...motive,
                product_was_gondola: isThere,
                create_rg_task: !isThere,
              }))
          }
        />
      }
    >
      {task && <SoldAndExpected {...task} />}
    </AlertDetail>
  );
}

const isOnline = (task?: ILostSale) => task?.origin === 'FRC' || task?.origin === 'FRCC';

const SoldAndExpected = (task: ILostSale) => (
  <XAlert type="info" title={`Vendemos ${amount(task.qty_sale ?? 0, task.unit)}`}>
    {task.origin?.toLowerCase() === 'apv'
      ? `e a venda mínima prevista é de ${amount(task.minimum_qty_sale ?? 0, task.unit)}`
      : `e a quantidade não entregue foi ${amount(task.qtd_undelivered ?? 0, task.unit)}`}
  </XAlert>
);
