import { XAlert, XBox, XOptionRadioButton, XSwitch, XText } from '@team_tovi/kelpa';
import { periodLabel } from '../dates/periods';
import { useSales, useSession } from '../state/use-sales';

interface ComparationDateProps {
  /** The periods to choose from. */
  seeByOptions: { label: string; selected: boolean; onChange(): void }[];
  /** Texts for the two periods; else those of `useComparedPeriods`. */
  comparation?: string;
  now?: string;
  /** The month so far, not the day. */
  isMonth: boolean;
  onChange(isMonth: boolean): void;
}

/** The period of the figures (`now`) and the compared one, as texts. */
export function useComparedPeriods(): { now: string; comparation: string } {
  const { settings } = useSession().session;
  const { checkDate, filters } = useSales();
  // Not `checkDate.label`: it was written when the period was chosen, and a phone stays on overnight.
  const texts = settings.dates.getPeriodTexts[checkDate.type]();
  const { today: now, comparation } = periodLabel(texts, filters.all.isMonth);
  return { now, comparation };
}

/** The dialog's choice of the period, and of what it is compared with. */
export function ComparationDate(props: ComparationDateProps) {
  const { seeByOptions, comparation, now, isMonth, onChange } = props;
  const current = useComparedPeriods();
  const { showsComparedPeriod } = useSession().session.settings.dates;
  return (
    <XBox gap="m">
      {seeByOptions.map((option) => (
        <XOptionRadioButton key={option.label} {...option} />
      ))}
      {/* Where nothing is compared, the month so far is one of the options above. */}
      {showsComparedPeriod ? (
        <>
          <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
            <XText>Vendas Acumuladas</XText>
            <XSwitch label="Vendas Acumuladas" value={isMonth} onChange={onChange} />
          </XBox>
          <XAlert type="info" title={`Hoje: ${now || current.now}`}>
            {`Comparando: ${comparation || current.comparation}`}
          </XAlert>
        </>
      ) : (
        <XAlert type="info">{comparation || current.comparation}</XAlert>
      )}
    </XBox>
  );
}
