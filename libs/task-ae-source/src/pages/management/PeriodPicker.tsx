import { useProfile } from '@mobile/my-profile-source';
import { clock } from '@mobile/platform';
import { XDatepickerInput } from '@team_tovi/kelpa';
import { useTaskAE } from '../../contexts/StockAdjustProvider';
import { findPeriod } from '../../period/find-period';
import { wholeDays } from '../../period/whole-days';

/** The days that the view is about. They change together with what is listed, or not at all. */
export function PeriodPicker() {
  const { store } = useProfile();
  const { intervalReport, setIntervalReport, setTasks } = useTaskAE();

  const choose = async ([first, last = clock.now()]: Date[] = []) => {
    const period = first ? [first.toISOString(), last.toISOString()] : wholeDays();
    if (!store) return setIntervalReport(period);
    const tasks = await findPeriod(store.Loja.id, period);
    if (!tasks) return;
    setIntervalReport(period);
    setTasks(tasks);
  };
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
