import { LoadFailed, useNavigation } from '@mobile/feature-kit';
import { clock } from '@mobile/platform';
import { ManagerSupervisionCard } from '../../components/ManagerSupervisionCard';
import { PleaseWait } from '../../components/PleaseWait';
import { text } from '../../locales';
import { routes, type StoreDay } from '../../routes';
import type { useStoreDay } from './use-store-day';
import { useStoreHours } from './use-store-hours';

type Props = { reviewed: StoreDay } & ReturnType<typeof useStoreDay>;

/** The store's opening and closing of one day, or why they can't be shown. */
export function StoreDayCards({ reviewed, day, hasFailed, refetch }: Props) {
  const { role, store, date } = reviewed;
  const { push } = useNavigation();
  const { hours, ...hoursLoad } = useStoreHours(store);
  if (!day && hasFailed) return <LoadFailed onRetry={refetch} />;
  // Only today's checklists depend on when the store opens or closes.
  const needsHours = !hours && date.slice(0, 10) === clock.todayDateString();
  if (needsHours && hoursLoad.hasFailed) {
    const title = 'Não foi possível carregar o horário da loja';
    return <LoadFailed title={title} onRetry={hoursLoad.refetch} />;
  }
  if (!day || needsHours) return <PleaseWait />;
  return (['OPEN', 'CLOSE'] as const).map(
    (type) =>
      day[type] && (
        <ManagerSupervisionCard
          key={type}
          checklist={day[type]}
          label={text(`STORE_${type}`)}
          activeHour={type === 'OPEN' ? hours?.hojeInicio : hours?.hojeFim}
          type={type}
          isManager={role === 'manager'}
          onClick={() => push(routes.managerRevision(reviewed, type))}
        />
      ),
  );
}
