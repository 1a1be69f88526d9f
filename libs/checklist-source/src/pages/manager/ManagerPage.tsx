import { LoadFailed, useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XBox, XDatepickerInput, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useParams } from 'react-router-dom';
import { ManagerSupervisionCard } from '../../components/ManagerSupervisionCard';
import { text } from '../../locales';
import { revisionLabel } from '../../review/revision-label';
import { routes } from '../../routes';
import { dayOf, textOf } from '../../utils/review-day';
import { useStoreDay } from './use-store-day';
import { useStoreHours } from './use-store-hours';

/** How a store's opening and closing went on one day. */
export function ManagerPage() {
  const { role = '', store = '', date = '' } = useParams();
  const { push, replace } = useNavigation();
  const { day, hasFailed, load } = useStoreDay(store, date);
  const { id, hojeInicio, hojeFim } = useStoreHours(store);
  const isManager = role === 'manager';
  const card = (type: 'OPEN' | 'CLOSE', activeHour?: string) =>
    day?.[type] && (
      <ManagerSupervisionCard
        checklist={day[type]}
        label={text(`STORE_${type}`)}
        activeHour={activeHour}
        type={type}
        isManager={isManager}
        onClick={() => push(routes.managerRevision({ role, store, date }, type))}
      />
    );
  const hasCards = day?.OPEN !== undefined || day?.CLOSE !== undefined;
  return (
    <XPage>
      <XHeader
        sticky
        title={text('STORE_OPEN_CLOSE')}
        tags={[
          { text: id ?? '', type: 'text' },
          { text: revisionLabel(role), type: 'text' },
        ]}
        onBack={useGoBack()}
      />
      <XBody isFull={!hasCards}>
        <XBox gap="m" style={{ flex: hasCards ? undefined : 1 }}>
          {isManager && (
            <XDatepickerInput
              type="single"
              format="dd/mm/yyyy"
              placeholder="dd / mm / aaaa"
              confirmText="Filtrar"
              value={dayOf(date)}
              onChange={(picked) =>
                picked && replace(routes.manager({ role, store, date: textOf(picked) }))
              }
            />
          )}
          {card('OPEN', hojeInicio)}
          {card('CLOSE', hojeFim)}
          {!hasCards && hasFailed && <LoadFailed load={load} />}
          {!hasCards && !hasFailed && day && (
            <XEmptyState
              type="up-to-date"
              title="Tudo em ordem"
              subtitle="Não há checklists cadastrados para essa loja"
              centered
            />
          )}
        </XBox>
      </XBody>
    </XPage>
  );
}
