import { XAlert, XBox, XOptionRadioButton, XSwitch, XText } from '@team_tovi/kelpa';
import { periodLabel } from '../dates/periods';
import { useSales, useSession } from '../state/use-sales';

interface ComparationDateProps {
  seeByOptions: { label: string; selected: boolean; onChange(): void }[];
  comparation: string;
  now: string;
  isMonth: boolean;
  onChange(isMonth: boolean): void;
}

/** Which days are compared, as the texts say it. */
export function useComparedDates(): { now: string; comparation: string } {
  const { settings } = useSession().session;
  const { checkDate, filters } = useSales();
  // By the clock, not by the label of when it was chosen: a phone stays on overnight.
  const texts = settings.dates.periods[checkDate.type]();
  const { today: now, comparation } = periodLabel(texts, filters.all.isMonth);
  return { now, comparation };
}

/** What the figures are compared with. */
export function ComparationDate(props: ComparationDateProps) {
  const { seeByOptions, comparation, now, isMonth, onChange } = props;
  const usual = useComparedDates();
  const { accumulates } = useSession().session.settings.dates;
  return (
    <XBox gap="m">
      {seeByOptions.map((option) => (
        <XOptionRadioButton key={option.label} {...option} />
      ))}
      {accumulates ? (
        <>
          <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
            <XText>Vendas Acumuladas</XText>
            <XSwitch label="Vendas Acumuladas" value={isMonth} onChange={onChange} />
          </XBox>
          <XAlert type="info" title={`Hoje: ${now || usual.now}`}>
            {`Comparando: ${comparation || usual.comparation}`}
          </XAlert>
        </>
      ) : (
        <XAlert type="info">{comparation || usual.comparation}</XAlert>
      )}
    </XBox>
  );
}
