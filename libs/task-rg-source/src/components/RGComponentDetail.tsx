import type { IProduct } from '@mobile/ondra-br-common-components';
import { formatQuantity } from '@mobile/platform';
import { AlertDetail, type DetailProps, ReservedSpace } from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import type { IRestocking } from '../restocking';
import { getRestockingTags } from '../restocking-tags';
import { LastReceipt } from './LastReceipt';
import { RestockingAnswer } from './RestockingAnswer';

/**
 * A shelf to refill: what the store has of the product, and how many boxes went to the shelf. Tasks of the origin `ANE`
 * follow from a count that found the product in the stockroom only.
 */
export default function RGComponentDetail(props: DetailProps<IRestocking>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  return (
    <AlertDetail
      {...props}
      title="Reabastecimento"
      tags={task && getRestockingTags(task, product)}
      question={
        task &&
        finishTask && (
          <RestockingAnswer
            task={task}
            product={product}
            store={store?.Loja}
            finishTask={finishTask}
          />
        )
      }
    >
      {task?.origin === 'ANE' ? (
        <XAlert type="info">
          Contamos {formatStored(task, product)} itens no depósito e nenhum no salão
        </XAlert>
      ) : productLoading ? (
        <ReservedSpace>
          <LastReceipt product={PLACEHOLDER_RECEIPT} />
        </ReservedSpace>
      ) : (
        <LastReceipt product={product} />
      )}
    </AlertDetail>
  );
}

/** A made-up receipt, as long as most. Drawn invisibly, it keeps the room until the product is there. */
const PLACEHOLDER_RECEIPT = {
  invoiceEntryDate: '20200101',
  invoiceEntryTime: '000000',
  invoiceAmount: '100',
  basicUnit: 'UN',
};

const formatStored = ({ stock, unit }: IRestocking, product?: IProduct) =>
  formatQuantity(stock ?? 0, {
    weightVariable: product?.weightVariable,
    unit: product?.basicUnit || unit,
  });
