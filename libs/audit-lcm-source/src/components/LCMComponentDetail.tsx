import { parseNumber } from '@mobile/platform';
import { AlertDetail, type DetailProps } from '@mobile/task-kind';
import { auditTags } from '../audit-tags';
import type { IPriceAudit } from '../price-audit';
import { Decisions } from './Decisions';
import { PriceRows } from './PriceRows';

/**
 * The page of one audit, also inside of other modules: the product, its old and new prices, and the questions. Unlike
 * other tasks' pages, it has no sales curve, no figures and no notice that the task ends today.
 */
export default function LCMComponentDetail(props: DetailProps<IPriceAudit>) {
  const { store, selectTask: task, product, finishTask } = props;
  const stock = parseNumber(product?.stockInventory) ?? parseNumber(task?.stock);
  return (
    <AlertDetail
      {...props}
      title="Auditoria de LCM"
      areaTag="Auditoria"
      details={{
        stock,
        unit: task?.unit,
        weightVariable: product?.weightVariable,
        // Takes away the task's own curve.
        curve: undefined,
      }}
      tags={task && auditTags(task, { isInactive: product?.inactive, stock })}
      figures={[]}
      dueNotice={null}
      // To users, all audits come from "LCM", whatever raised the task.
      facts={({ origin, created }) => [{ ...origin, value: 'LCM' }, created]}
      // The task summary gives no `finishTask`: there an audit can only be read.
      question={
        task && finishTask && <Decisions task={task} store={store?.Loja} close={finishTask} />
      }
    >
      {task && <PriceRows task={task} />}
    </AlertDetail>
  );
}
