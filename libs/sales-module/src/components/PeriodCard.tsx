import { XAlert, XBox, XCard, XSkeleton, XText } from '@team_tovi/kelpa';
import { PERIOD_CHOICE } from '../state/sales-state';
import { useSales, useSession } from '../state/use-sales';
import { salesStorage } from '../storage/sales-storage';
import { useComparedPeriods } from './ComparationDate';

/** The period of the figures and, known without them, the one that they are compared with. */
export const PeriodCard = ({ isLoading }: { isLoading: boolean }) => (
  <>
    {isLoading ? <XSkeleton type="image" size="m" width="xl" /> : <PeriodButton />}
    <ComparedPeriods />
  </>
);

/** Opens the choice of another period. */
function PeriodButton() {
  const { checkDate, filters, setModal } = useSales();
  // Compared with the same weekday, or with the same date.
  const kind = checkDate.type === 'daps' ? 'dia' : 'data';
  const open = () => {
    // Once the dialog is applied, other apps open the store that is kept here. A new period must lead to none.
    void salesStorage.set('ftStoreId', null);
    setModal(({ show }) => ({ show: !show, index: PERIOD_CHOICE }));
  };
  return (
    <XCard
      size="s"
      icon="calendar-outline"
      title="Visualizar por"
      description={`${filters.all.isMonth ? 'Acumulado' : 'Comparação'} ${kind}`}
      onClick={open}
    />
  );
}

function ComparedPeriods() {
  const { loading: showsPlaceholders } = useSales();
  const { now, comparation } = useComparedPeriods();
  const { showsComparedPeriod } = useSession().session.settings.dates;
  if (!showsComparedPeriod) return null;
  return (
    <XAlert type="info" icon={showsPlaceholders ? false : undefined}>
      <XBox gap="xs">
        <XText fontSize={12} skeleton={showsPlaceholders}>{`Hoje: ${now}`}</XText>
        <XText fontSize={12} skeleton={showsPlaceholders}>{`Comparando: ${comparation}`}</XText>
      </XBox>
    </XAlert>
  );
}
