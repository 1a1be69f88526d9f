import { capitalize, ProductItem } from '@mobile/ondra-br-common-components';
import { countedText, totalOf } from '@mobile/task-kind';
import { XBox, XDivider, XModal, XTextArea } from '@team_tovi/kelpa';
import type { IStockAdjustment } from '../stock-adjustment';
import type { Count } from '../workflow/last-counts';
import { StockAdjustCounterRow } from './StockAdjustCounterRow';

interface ConfirmCountProps {
  title?: string;
  task: IStockAdjustment;
  /** The count that will be in force. */
  count: Count;
  commentary?: string;
  setCommentary(text: string): void;
  /** Tells the user of a failure. The dialog closes then, too. */
  onConfirm(): Promise<unknown>;
  onClose(): void;
}

/** Shows what is about to be sent; the user may add a remark. */
export function ConfirmCount(props: ConfirmCountProps) {
  const { title, task, count, commentary, setCommentary, onConfirm, onClose } = props;
  const rows = {
    'Salão:': count.hall,
    'Depósito:': count.deposit,
    'Quantidade Total:': totalOf(count.hall, count.deposit),
  };
  return (
    <XModal
      visible
      title={title}
      actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
      onActionClick={() => onConfirm().finally(onClose)}
      onClose={onClose}
    >
      <XBox gap="m">
        <ProductItem
          src={task.product_img}
          productDescription={capitalize(task.product_name)}
          descriptionLineClamp={2}
          ean={task.ean}
          sku={task.sku}
        />
        <XBox gap="s">
          {Object.entries(rows).map(([label, amount]) => (
            <StockAdjustCounterRow
              key={label}
              label={label}
              value={countedText(amount, task)}
              valueBold
            />
          ))}
        </XBox>
        <XDivider />
        <XTextArea
          label="Observação (opcional)"
          maxLength={100}
          value={commentary ?? ''}
          onChange={({ target }) => setCommentary(target.value)}
        />
      </XBox>
    </XModal>
  );
}
