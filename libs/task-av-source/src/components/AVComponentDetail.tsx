import { formatDateOrEmpty } from '@mobile/platform';
import { AlertDetail, belowOneUnitTag, type DetailProps, productTags } from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import { getBrigadeFacts, keepsBrigades } from '../brigade-facts';
import { getExpiredTags } from '../get-expired-tags';
import { isExpired } from '../validity';
import type { IValidityAlert } from '../validity-alert';
import { ShelfAnswer } from './ShelfAnswer';

/** A product that expires soon or has expired: is it still on its shelf, and how many units are there? */
export default function AVComponentDetail(props: DetailProps<IValidityAlert>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  return (
    <AlertDetail
      {...props}
      title="Alerta de Validade"
      tags={
        task && [
          ...productTags(product, belowOneUnitTag(product?.stockInventory)),
          ...getExpiredTags(task),
        ]
      }
      facts={({ origin, created, price, stock }) => [
        origin,
        { ...created, label: 'Data e hora da criação' },
        { label: 'Data validade', value: formatDateOrEmpty(task?.date_validity) },
        ...(task && keepsBrigades(store?.Loja)
          ? getBrigadeFacts(task, product, productLoading)
          : []),
        price,
        stock,
      ]}
      question={
        task &&
        finishTask && (
          <ShelfAnswer
            task={task}
            product={product}
            isProductLoading={productLoading}
            store={store?.Loja}
            finishTask={finishTask}
          />
        )
      }
    >
      {task && isExpired(task) && (
        <XAlert type="error" title="Produto com data de validade expirada.">
          É necessário retirar o produto da loja.
        </XAlert>
      )}
    </AlertDetail>
  );
}
