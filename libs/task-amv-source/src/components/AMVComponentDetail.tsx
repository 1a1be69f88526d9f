import { AlertDetail, belowOneUnitTag, type DetailProps, productTags } from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import { getCheckoutFacts } from '../checkout-facts';
import type { IExpiredGoods } from '../expired-goods';
import { RemovalAnswer } from './RemovalAnswer';

/** Expired goods that a till has stopped: were they taken off the shelf, and what became of them? */
export default function AMVComponentDetail(props: DetailProps<IExpiredGoods>) {
  const { store, selectTask: task, product, finishTask } = props;
  return (
    <AlertDetail
      {...props}
      title="Alerta de Mercadoria Vencida"
      // The store stands beside the product's codes, in place of its tag.
      hidesStoreTag
      details={{ store: store?.Loja.id }}
      tags={task && productTags(product, belowOneUnitTag(product?.stockInventory))}
      // Shown every day, whenever the task is due.
      dueNotice={
        <XAlert
          type="error"
          icon="alert-circle-outline"
          title="A tarefa vence hoje. É necessário retirar o produto vencido da gôndola."
        />
      }
      facts={({ origin, created, price, stock }) => [
        origin,
        { ...created, label: 'Data e hora da criação' },
        price,
        stock,
        ...(task ? getCheckoutFacts(task) : []),
      ]}
      question={
        task &&
        finishTask && (
          <RemovalAnswer
            task={task}
            product={product}
            store={store?.Loja}
            finishTask={finishTask}
          />
        )
      }
    />
  );
}
