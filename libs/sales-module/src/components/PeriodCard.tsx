import { XAlert, XBox, XCard, XSkeleton, XText } from '@team_tovi/kelpa';
import { PERIOD_CHOICE } from '../state/sales-state';
import { useSales, useSession } from '../state/use-sales';
import { salesStorage } from '../storage/sales-storage';
import { useComparedPeriods } from './ComparationDate';

/** The period of the figures; a tap opens the choice of another. */
export function PeriodCard({ isLoading }: { isLoading: boolean }) {
  const { loading: showsPlaceholders, checkDate, filters, setModal } = useSales();
  const { now, comparation } = useComparedPeriods();
  const { showsComparedPeriod } = useSession().session.settings.dates;
  const kind = checkDate.type === 'daps' ? 'dia' : 'data';
  const open = () => {
    // Once the dialog is applied, other apps open the store that is kept here. A new period must lead to none.
    void salesStorage.set('ftStoreId', null);
    setModal(({ show }) => ({ show: !show, index: PERIOD_CHOICE }));
  };
  return (
    <>
      {isLoading ? (
        <XSkeleton type="image" size="m" width="xl" />
      ) : (
        <XCard
          size="s"
          icon="calendar-outline"
          title="Visualizar por"
          description={`${filters.all.isMonth ? 'Acumulado' : 'Comparação'} ${kind}`}
          onClick={open}
        />
      )}
      {/* Known without the figures, so it doesn't wait for `isLoading`. */}
      {showsComparedPeriod && (
        <XAlert type="info" icon={showsPlaceholders ? false : undefined}>
          <XBox gap="xs">
            <XText fontSize={12} skeleton={showsPlaceholders}>{`Hoje: ${now}`}</XText>
            <XText fontSize={12} skeleton={showsPlaceholders}>{`Comparando: ${comparation}`}</XText>
          </XBox>
        </XAlert>
      )}
    </>
  );
}
