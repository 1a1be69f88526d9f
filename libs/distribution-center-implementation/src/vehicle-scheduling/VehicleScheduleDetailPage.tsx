import { useGoBack, useNavigation, useRouteState, VirtualList } from '@mobile/feature-kit';
import { XBody, XPage } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { Answered } from '../components/Answered';
import { FilterTab } from '../components/FilterTab';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { DataSummaryGraphComponent } from './DataSummaryGraphComponent';
import { ProtocolCard } from './ProtocolCard';
import { SCHEDULE_CODES, useVehicleSchedule } from './state';
import { rowsOf, summaryAbove } from './summary';
import {
  type IStatusPage,
  RETURNS,
  SCHEDULED,
  useVehicleDetailPage,
} from './use-vehicle-detail-page';

/** The suppliers' appointments of one status. The returned ones are also reached by a tab of `VehicleSchedulePage`. */
export function VehicleScheduleDetailPage() {
  const [page] = useState(useRouteState<IStatusPage>());
  const { shown, storeId, hasFilter, ...answer } = useVehicleSchedule();
  const { handleTabChange } = useVehicleDetailPage();
  const { push } = useNavigation();
  const goBack = useGoBack();
  const rows = useMemo(() => rowsOf(shown, page?.type ?? ''), [shown, page]);
  const dataGraph = useMemo(() => summaryAbove(shown, page?.type ?? ''), [shown, page]);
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
      <XBody isFull={answer.hasFailed}>
        <Answered of={answer}>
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
        </Answered>
      </XBody>
    </XPage>
  );
}
