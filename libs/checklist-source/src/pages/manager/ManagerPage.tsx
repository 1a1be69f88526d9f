import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XBox, XDatepickerInput, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useParams } from 'react-router-dom';
import { formatDay, formatToday, parseDay } from '../../hours/review-day';
import { text } from '../../locales';
import { revisionLabel } from '../../review/revision-label';
import { routes } from '../../routes';
import { StoreDayCards } from './StoreDayCards';
import { useStoreDay } from './use-store-day';

/** A store's opening and closing checklists of one day, for any reviewer. Only its manager picks the day here. */
export function ManagerPage() {
  const { role = '', store = '', date = '' } = useParams();
  const { replace } = useNavigation();
  const { day, ...load } = useStoreDay(store, date);
  const isEmpty = day && !day.OPEN && !day.CLOSE;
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
        <XBox gap="m" style={{ flex: 1, justifyContent: isEmpty ? 'center' : undefined }}>
          {role === 'manager' && (
            <XDatepickerInput
              type="single"
              format="dd/mm/yyyy"
              placeholder="dd / mm / aaaa"
              confirmText="Filtrar"
              value={parseDay(date)}
              onChange={(picked) => {
                const date = picked ? formatDay(picked) : formatToday();
                replace(routes.manager({ role, store, date }));
              }}
            />
          )}
          {isEmpty ? (
            <XEmptyState
              type="up-to-date"
              title="Tudo em ordem"
              subtitle="Não há checklists cadastrados para essa loja"
            />
          ) : (
            <StoreDayCards reviewed={{ role, store, date }} day={day} {...load} />
          )}
        </XBox>
      </XBody>
    </XPage>
  );
}
