import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XBox, XDatepickerInput, XHeader, XPage } from '@team_tovi/kelpa';
import { useParams } from 'react-router-dom';
import { dayOf, textOf, today } from '../../hours/review-day';
import { text } from '../../locales';
import { revisionLabel } from '../../review/revision-label';
import { routes } from '../../routes';
import { StoreDayCards } from './StoreDayCards';

/** The page with a store's opening and closing checklists of one day. Managers can pick the day. */
export function ManagerPage() {
  const { role = '', store = '', date = '' } = useParams();
  const { replace } = useNavigation();
  return (
    <XPage>
      <XHeader
        sticky
        title={text('STORE_OPEN_CLOSE')}
        tags={[
          { text: store, type: 'text' },
          { text: revisionLabel(role), type: 'text' },
        ]}
        onBack={useGoBack()}
      />
      <XBody isFull>
        <XBox gap="m" style={{ flex: 1 }}>
          {role === 'manager' && (
            <XDatepickerInput
              type="single"
              format="dd/mm/yyyy"
              placeholder="dd / mm / aaaa"
              confirmText="Filtrar"
              value={dayOf(date)}
              onChange={(picked) => {
                const day = picked ? textOf(picked) : today();
                replace(routes.manager({ role, store, date: day }));
              }}
            />
          )}
          <StoreDayCards role={role} store={store} date={date} />
        </XBox>
      </XBody>
    </XPage>
  );
}
