import { XModal } from '@team_tovi/kelpa';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import type { Count } from '../workflow/count';
import { getCountTexts } from './dialog-texts';
import { ProductCard } from './ProductCard';
import { TaskAEAInfo } from './TaskAEAInfo';

interface CountModalProps {
  task: IWholesaleAdjustment;
  count: Count;
  onConfirm(): void;
  onClose(): void;
}

/** Shows the count once more before it is sent. */
export const CountModal = ({ task, count, onConfirm, onClose }: CountModalProps) => (
  <XModal
    visible
    {...getCountTexts(task.origin)}
    header={<ProductCard task={task} />}
    actions={[
      { key: 'confirm', text: 'Confirmar', type: 'solid' },
      { key: 'back', text: 'Voltar', type: 'outline' },
    ]}
    onActionClick={(key) => {
      onClose();
      if (key === 'confirm') onConfirm();
    }}
    onClose={onClose}
  >
    <TaskAEAInfo
      task={task}
      entry={{
        type_user_action: 'STOCK_MANAGER', // in wholesale stores nobody else counts
        place: count.place,
        operation: count.operation,
        justification_action: count.motive,
        count_sales_hall: count.hall,
        count_deposit: count.deposit,
      }}
    />
  </XModal>
);
