import { XDatepicker, XModal } from '@team_tovi/kelpa';
import { isPast, type Period } from './count-task';

interface PeriodModalProps {
  /** The picked days: none, the first, or both. */
  days: Date[];
  setDays(days: Date[]): void;
  confirm(period: Period): void;
  close(): void;
}

/** Picks the first and the last day in a calendar. */
export function PeriodModal({ days, setDays, confirm, close }: PeriodModalProps) {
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
        close();
        if (key === 'confirm' && first && last) confirm([first, last]);
      }}
      onClose={close}
    >
      <XDatepicker type="range" value={days} onChange={setDays} isDisabled={isPast} />
    </XModal>
  );
}
