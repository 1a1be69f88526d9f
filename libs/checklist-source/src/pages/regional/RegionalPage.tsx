import { LoadFailed, useGoBack, useNavigation } from '@mobile/feature-kit';
import { XBody, XDatepickerInput, XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useCallback, useMemo, useState } from 'react';
import { ChecklistTabs } from '../../components/ChecklistTabs';
import { PleaseWait } from '../../components/PleaseWait';
import type { StoreStatistics } from '../../contexts/create-checklists';
import { useChecklist } from '../../contexts/use-checklist';
import { formatDay, formatToday, parseDay } from '../../hours/review-day';
import { text } from '../../locales';
import { isFiltered } from '../../review/filter-revision';
import { revisionLabel } from '../../review/revision-label';
import { routes } from '../../routes';
import { StoreList } from './StoreList';
import { createStoreList } from './store-list';
import { useRegionalReview } from './use-regional-review';

const TABS = [
  { key: 'OPEN', label: 'Abertura' },
  { key: 'CLOSE', label: 'Fechamento' },
];

/** The regional review: how the opening and closing checklists of many stores stand on one day. */
export function RegionalPage() {
  const { revisionDate, setRevisionDate, statistics, filterRevision } = useChecklist();
  const { isGeneral, state, load } = useRegionalReview();
  const { push } = useNavigation();
  const [type, setType] = useState<StoreStatistics['type']>('OPEN');
  const [search, setSearch] = useState('');
  const role = isGeneral ? 'general' : 'regional';

  const stores = useMemo(
    () => createStoreList(statistics, { ...filterRevision, type, search }),
    [statistics, filterRevision, type, search],
  );
  const openStore = useCallback(
    ({ store }: StoreStatistics) => push(routes.manager({ role, store, date: revisionDate })),
    [push, role, revisionDate],
  );
  /** Without a day, the review always opens on the present one. */
  function pickDay(day?: Date) {
    const date = day ? formatDay(day) : formatToday();
    setRevisionDate(date, { isDayPicked: day !== undefined });
    load(date);
  }
  return (
    <XPage>
      <XHeader
        title={text('STORE_OPEN_CLOSE')}
        tags={[{ text: revisionLabel(role), type: 'text' }]}
        value={search}
        onChange={setSearch}
        filterTop
        hasFilter={isFiltered(filterRevision)}
        onClickFilter={() => push(routes.regionalFilter)}
        onBack={useGoBack()}
      >
        <ChecklistTabs
          tabs={TABS}
          defaultKey={type}
          onTabChange={(key) => setType(key as StoreStatistics['type'])}
        />
        <XDatepickerInput
          type="single"
          format="dd/mm/yyyy"
          placeholder="dd / mm / aaaa"
          confirmText="Filtrar"
          value={parseDay(revisionDate)}
          onChange={pickDay}
        />
      </XHeader>
      <XBody isFull={stores.length === 0}>
        {state === 'loading' ? (
          <PleaseWait />
        ) : stores.length > 0 ? (
          <StoreList
            data={stores}
            scrollResetKey={[type, search, ...Object.values(filterRevision)].join()}
            onClick={openStore}
          />
        ) : state === 'failed' ? (
          <LoadFailed onRetry={() => load()} retriesOnceOnline />
        ) : (
          <XEmptyState type="not-found" title="Nenhum registro encontrado" centered />
        )}
      </XBody>
    </XPage>
  );
}
