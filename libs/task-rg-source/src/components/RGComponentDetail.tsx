import { type IScanResult, useGoBack, useRouteState } from '@mobile/feature-kit';
import { float2weight, type IProduct } from '@mobile/ondra-br-common-components';
import { AlertDetail, type DetailProps } from '@mobile/task-kind';
import { XAlert } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import type { IRestocking } from '../restocking';
import { restockingTags } from '../restocking-tags';
import { LastReceipt } from './LastReceipt';
import { RestockingAnswer } from './RestockingAnswer';

export default function RGComponentDetail(props: DetailProps<IRestocking>) {
  const { store, selectTask: task, product, productLoading, finishTask } = props;
  useLeaveAfterScan();
  return (
    <AlertDetail
      {...props}
      title="Reabastecimento"
      tags={task && restockingTags(task, product)}
      question={
        task &&
        finishTask && (
          <RestockingAnswer task={task} product={product} store={store?.Loja} close={finishTask} />
        )
      }
    >
      {task?.origin === 'ANE' ? (
        <XAlert type="info">
          Contamos {storedAmount(task, product)} itens no depósito e nenhum no salão
        </XAlert>
      ) : (
        !productLoading && <LastReceipt product={product} />
      )}
    </AlertDetail>
  );
}

/** The scanner comes back here, also from the scan that closed the task. */
function useLeaveAfterScan() {
  const scan = useRouteState<IScanResult>();
  const goBack = useGoBack();
  const isClosed = scan?.data === true;
  useEffect(() => {
    if (isClosed) goBack();
  }, [isClosed, goBack]);
}

const storedAmount = ({ stock, unit = '' }: IRestocking, product?: IProduct) =>
  `${float2weight(stock ?? 0, product?.weightVariable)} ${product?.basicUnit ?? unit}`;
