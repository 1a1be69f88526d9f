import { useGoBack, useInitialRouteState, VirtualList } from '@mobile/feature-kit';
import { XBody, XCard, XHeader, XIcon, XPage, XTagState, XText } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { Navigate } from 'react-router-dom';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { Line } from '../components/Line';
import styles from './OtsDetailPage.module.css';
import { dateOf, type IOtPending, OPERATIONS, OT_TABS, STORAGE, useOts } from './use-ots';

/** Unfinished transport orders ("OTs") of one date. */
export function OtsDetailPage() {
  const routeState = useInitialRouteState<{ created_at_ot: string }>();
  const date = routeState?.created_at_ot;
  const { visibleRows, tab, setTab, storeId = '', ...query } = useOts();
  const goBack = useGoBack();
  const rows = useMemo(
    () => visibleRows.filter((row) => dateOf(row) === date),
    [visibleRows, date],
  );
  if (date === undefined) return <Navigate to="/distribution-center/ots" replace />;
  const color = OPERATIONS.find(({ label }) => label === tab)?.tag ?? 'gray';
  return (
    <XPage>
      <XHeader
        title={date}
        subtitle="Pendência OT’s"
        tags={[
          { type: 'text', text: storeId },
          { type: 'text', text: tab, color },
        ]}
        onBack={goBack}
      >
        <FilterTab tabs={OT_TABS} current={tab} setTab={setTab} />
      </XHeader>
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>
          <XCard>
            <div className={styles.total}>
              <XIcon name="task-filled" />
              <XText weight="bold">{rows.length} Total de tarefas</XText>
            </div>
          </XCard>
          <VirtualList
            items={rows}
            keyOf={({ ot_numer }) => ot_numer}
            estimatedHeight={170}
            gap={12}
            renderRow={(row) => <TaskCard row={row} />}
          />
        </IndicatorContent>
      </XBody>
    </XPage>
  );
}

function TaskCard({ row }: { row: IOtPending }) {
  // An unknown type is shown as storage.
  const { label, state } = OPERATIONS.find(({ code }) => code === row.type_operation) ?? STORAGE;
  return (
    <XCard>
      <XText weight="bold">{row.ot_numer}</XText>
      <Line>
        <XText fontSize={11} color="dim">
          TP. Dep. Origen
        </XText>
        <XText fontSize={11} textAlign="right">
          {row.type_origin} {row.type_origin_desc}
        </XText>
      </Line>
      <Line>
        <XText fontSize={11} color="dim">
          TP Dep. Destino
        </XText>
        <XText fontSize={11} textAlign="right">
          {row.type_deposit_destin} {row.type_deposit_destin_desc}
        </XText>
      </Line>
      <XTagState className={styles.operationTag} text={label} state={state} />
    </XCard>
  );
}
