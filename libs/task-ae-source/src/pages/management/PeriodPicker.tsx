import { clock } from '@mobile/platform';
import { XDatepickerInput } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { wholeDays } from '../../period/whole-days';

/**
 * Where the user picks the days whose adjustments are listed. One day alone reaches up to today; without any, it is the
 * last week.
 */
export function PeriodPicker() {
  const { intervalReport, setIntervalReport } = useTaskAE();

  const choose = ([first, last = clock.now()]: Date[] = []) =>
    setIntervalReport(first ? [first.toISOString(), last.toISOString()] : wholeDays());
  return (
    <XDatepickerInput
      type="range"
      size="s"
      required
      title="Relatório"
      subtitle="Selecione o intervalo desejado"
      placeholder="dd/mm/aaaa - dd/mm/aaaa"
      format="dd/mm/yyyy"
      confirmText="Aplicar"
      value={intervalReport}
      onChange={choose}
    />
  );
}
