import { XModal, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';

interface ApproveManyModalProps {
  visible: boolean;
  count: number;
  onConfirm(observation?: string): void;
  onClose(): void;
}

/** Asks before several counts are approved at once. The user's remark stays until they confirm. */
export function ApproveManyModal({ visible, count, onConfirm, onClose }: ApproveManyModalProps) {
  const [observation, setObservation] = useState<string>();
  return (
    <XModal
      visible={visible}
      title="Confirmar o envio para a Gestão de Inventário?"
      subtitle={count === 1 ? '1 produto selecionado' : `${count} produtos selecionados`}
      actions={[{ key: 'confirm', text: 'Confirmar', type: 'solid' }]}
      onActionClick={() => {
        setObservation(undefined);
        onConfirm(observation);
      }}
      onClose={onClose}
    >
      <XTextArea
        label="Observação (opcional)"
        maxLength={100}
        value={observation ?? ''}
        onChange={({ target }) => setObservation(target.value)}
      />
    </XModal>
  );
}
