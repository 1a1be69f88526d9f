import { XBox, XModal, XOptionRadioButton, XTextArea } from '@team_tovi/kelpa';
import type { Observation } from '../create-request';
import { MOTIVES, OTHER_MOTIVE } from '../motives';

/** Characters that a reason in the user's own words needs. */
const MIN_LENGTH = 5;

interface ObservationModalProps extends Observation {
  visible: boolean;
  /** Gets what has changed; the rest stays. */
  onChange(change: Partial<Observation>): void;
  onConfirm(): void;
  onClose(): void;
}

/** Asks why the minimum should change. The answer stays when the dialog is closed. */
export function ObservationModal(props: ObservationModalProps) {
  const { visible, reason, justification = '', onChange, onConfirm, onClose } = props;
  const isOther = reason === OTHER_MOTIVE;
  const isMissing = !reason || (isOther && justification.length < MIN_LENGTH);
  return (
    <XModal
      visible={visible}
      title="Você tem alguma observação?"
      actions={[
        { key: 'confirm', text: 'Criar Solicitação', type: 'solid', disabled: isMissing },
        { key: 'cancel', text: 'Cancelar', type: 'outline' },
      ]}
      onActionClick={(key) => {
        onClose();
        if (key === 'confirm') onConfirm();
      }}
      onClose={onClose}
    >
      <XBox gap="m">
        {MOTIVES.map((motive) => (
          <XOptionRadioButton
            key={motive}
            label={motive}
            selected={motive === reason}
            onChange={() => onChange({ reason: motive })}
          />
        ))}
        {isOther && (
          <XTextArea
            label="Qual é o motivo?"
            caption={`Mínimo de ${MIN_LENGTH} caracteres`}
            required
            maxLength={100}
            showCount
            value={justification}
            onChange={({ target }) => onChange({ justification: target.value })}
          />
        )}
      </XBox>
    </XModal>
  );
}
