import { XModal } from '@team_tovi/kelpa';
import type { EarlierCountAnswer } from '../contexts/use-whole-count';

interface EarlierCountModalProps {
  /** Absent while there is nothing to ask. */
  onAnswer?(answer: EarlierCountAnswer): void;
}

/** Asks whether to go on with an invoice whose earlier count could not be loaded. */
export const EarlierCountModal = ({ onAnswer }: EarlierCountModalProps) => (
  <XModal
    visible={onAnswer !== undefined}
    icon="alert-outline"
    title="Falta a contagem anterior desta nota"
    subtitle="Ela não pôde ser carregada. O que só foi contado antes, neste ou em outro aparelho, seria tratado como não recebido."
    actions={[
      { key: 'retry', text: 'Tentar novamente', type: 'solid' },
      { key: 'continue', text: 'Continuar sem ela', type: 'clear' },
    ]}
    onActionClick={(key) => onAnswer?.(key as EarlierCountAnswer)}
    onClose={() => onAnswer?.('cancel')}
  />
);
