import { capitalize } from '@mobile/ondra-br-common-components';
import { formatDateOrEmpty } from '@mobile/platform';
import { XAlert, XBox, XCardCounter, XModal, XText } from '@team_tovi/kelpa';
import type { IValidityAlert } from '../validity-alert';

interface BrigadeModalProps {
  visible: boolean;
  task: IValidityAlert;
  quantity: number;
  setQuantity(quantity: number): void;
  /** The ERP has the quantity. Only the alert is still to be closed. */
  isSent: boolean;
  /** Sends the quantity and closes the alert. The dialog stays open, for another try after a failure. */
  onConfirm(): unknown;
  onClose(): void;
}

/** Five digits, as in the other fields for pieces and weights. */
const MAX_QUANTITY = 99_999;

/** Asks how many units on the shelf have the alert's expiry date. Such a count is called a brigade. */
export function BrigadeModal(props: BrigadeModalProps) {
  const { visible, task, quantity, setQuantity, isSent, onConfirm, onClose } = props;
  return (
    <XModal
      visible={visible}
      title="Brigada de validade"
      actions={[
        {
          key: 'finalizar',
          text: 'Criar brigada e finalizar',
          type: 'solid',
          disabled: quantity <= 0,
        },
      ]}
      onActionClick={onConfirm}
      onClose={onClose}
    >
      <XBox gap="m">
        <XText weight="bold">{capitalize(task.product_name)}</XText>
        <XCardCounter
          title="Data de Validade"
          subtitle={formatDateOrEmpty(task.date_validity)}
          count={quantity}
          // `editable` only stops typing; the limits stop "+" and "−".
          editable={!isSent}
          min={isSent ? quantity : 0}
          max={isSent ? quantity : MAX_QUANTITY}
          decimals={0}
          onChange={(quantity) => !isSent && setQuantity(quantity)}
        />
        {isSent && (
          <XAlert type="info" title="A brigada já foi criada. Falta finalizar o alerta." />
        )}
      </XBox>
    </XModal>
  );
}
