import { XDatepicker, XModal } from '@team_tovi/kelpa';
import { type CountPeriod, isPast } from './count-task';

interface PeriodModalProps {
  /** The picked days: none, the first, or both. */
  days: Date[];
  setDays(days: Date[]): void;
  onConfirm(period: CountPeriod): void;
  onClose(): void;
}

/** Picks the first and the last day in a calendar. */
export function PeriodModal({ days, setDays, onConfirm, onClose }: PeriodModalProps) {
  const [first, last] = days;
  return (
    <XModal
      visible
      title="Date início e fim"
      actions={[
        { key: 'confirm', text: 'Confirmar', type: 'solid', disabled: !last },
        { key: 'back', text: 'Voltar', type: 'outline' },
      ]}
      onActionClick={(key) => {
        onClose();
        if (key === 'confirm' && first && last) onConfirm([first, last]);
      }}
      onClose={onClose}
    >
      <XDatepicker type="range" value={days} onChange={setDays} isDisabled={isPast} />
    </XModal>
  );
}
