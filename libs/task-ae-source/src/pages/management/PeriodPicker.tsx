import { clock } from '@mobile/platform';
import { XDatepickerInput } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { getPeriod } from '../../period/get-period';

/** One day alone reaches up to today; without any, it is the last week. */
export function PeriodPicker() {
  const { intervalReport: days, setIntervalReport: selectDays } = useTaskAE();

  const onChange = ([first, last = clock.now()]: Date[] = []) =>
    selectDays(first ? [first.toISOString(), last.toISOString()] : getPeriod());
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
      value={days}
      onChange={onChange}
    />
  );
}
