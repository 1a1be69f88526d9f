import { useGoBack, useInitialRouteState, useNavigation, VirtualList } from '@mobile/feature-kit';
import { XBody, XPage } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { Navigate } from 'react-router-dom';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { DataSummaryGraphComponent } from './DataSummaryGraphComponent';
import { ProtocolCard } from './ProtocolCard';
import { rowsWithStatus, summaryOfStatus } from './summary';
import {
  type IStatusPage,
  RETURNS,
  SCHEDULED,
  useVehicleDetailPage,
} from './use-vehicle-detail-page';
import { SCHEDULE_CODES, useVehicleSchedule } from './use-vehicle-schedule';

/** Appointments of one status. The returned ones are also reached by a tab of `VehicleSchedulePage`. */
export function VehicleScheduleDetailPage() {
  const page = useInitialRouteState<IStatusPage>();
  const { visibleRows, storeId, hasFilter, ...query } = useVehicleSchedule();
  const { handleTabChange } = useVehicleDetailPage();
  const { push } = useNavigation();
  const goBack = useGoBack();
  const rows = useMemo(() => rowsWithStatus(visibleRows, page?.type ?? ''), [visibleRows, page]);
  const dataGraph = useMemo(
    () => summaryOfStatus(visibleRows, page?.type ?? ''),
    [visibleRows, page],
  );
  if (!page) return <Navigate to="/distribution-center/vehicle-scheduling" replace />;
  const isReturns = page.type === SCHEDULE_CODES.RETURNED;

  return (
    <XPage>
      <IndicatorHeader
        title={page.title}
        subtitle={page.description}
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/vehicle-scheduling/filter"
        // The returns are a tab, and tabs lead back to the module's first page.
        onBack={isReturns ? () => push('/distribution-center') : goBack}
      >
        {isReturns && (
          <FilterTab
            tabs={[SCHEDULED, RETURNS]}
            current={RETURNS}
            setTab={(next) => next !== RETURNS && handleTabChange(next)}
          />
        )}
      </IndicatorHeader>
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>
          {dataGraph && <DataSummaryGraphComponent {...dataGraph} />}
          <VirtualList
            items={rows}
            // An appointment that was put off has a row for each of its days.
            keyOf={(row) =>
              `${row.protocol_schedule_number} ${row.schedule_date} ${row.deposit_code}`
            }
            estimatedHeight={120}
            gap={12}
            renderRow={(row) => <ProtocolCard row={row} />}
          />
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}
