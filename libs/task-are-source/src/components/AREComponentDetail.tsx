import {
  AlertDetail,
  amount,
  type DetailProps,
  type Fact,
  lastReceipt,
  productTags,
  receiptText,
  ShelfQuestion,
  soldOutTag,
} from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import { ANE_MOTIVE, ARE_MOTIVE_LIST_FALSE, ARE_MOTIVE_LIST_TRUE } from '../motives';
import type { IRupture } from '../rupture';
import { Substitution } from './Substitution';

const WHY_NOT_SENT = 'Justifique porque o produto não foi enviado para o cliente';

export default function AREComponentDetail(props: DetailProps<IRupture>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  const receipt = product && lastReceipt(product);
  const facts: Fact[] = [
    { label: 'Qtd visitas shopper', value: isOnline(task) ? (task?.lost_sales ?? 1) : undefined },
    {
      label: 'Última recepção',
      value: productLoading ? undefined : receipt ? receiptText(receipt) : '-',
    },
    {
      label: 'Venda na semana',
      value: (receipt && product.orderFrequency) || '-',
      isLoading: productLoading,
    },
  ];
  return (
    <AlertDetail
      {...props}
      title="Alerta de Ruptura de E-commerce"
      withoutPlace
      tags={task && productTags(product, soldOutTag(product?.stockInventory))}
      facts={facts}
      question={
        <ShelfQuestion
          label="O produto foi encontrado?"
          onYes={{ title: WHY_NOT_SENT, motives: ARE_MOTIVE_LIST_TRUE }}
          onNo={{ title: WHY_NOT_SENT, motives: ARE_MOTIVE_LIST_FALSE }}
          close={
            task &&
            finishTask &&
            ((isThere, motive) =>
              finishTask({
                ...task,
                ...motive,
                product_was_gondola: isThere,
                create_rg_task: motive?.reason === ANE_MOTIVE,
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

const isOnline = (task?: IRupture) => task?.origin === 'FRC' || task?.origin === 'FRCC';

const LostSale = ({ qty_sale = 0, qtd_undelivered = 0, unit }: IRupture) => (
  <XAlert type="error" title="Perda de venda">
    Vendemos {amount(qty_sale, unit)} e a quantidade não entregue foi{' '}
    {amount(qtd_undelivered, unit)}
  </XAlert>
);
