import { useInitialRouteState, VirtualList } from '@mobile/feature-kit';
import { XCard, XDivider, XTag, XText } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { Navigate } from 'react-router-dom';
import { formatRoundedUp } from '../components/format';
import { Line } from '../components/Line';
import { regionOf, useVolumePending, volumesOrKgLabel } from './use-volume-pending';
import { VolumePageLayout } from './VolumePageLayout';
import { volumesBy } from './volumes';

/** The pending volume of each store of a region, for the tapped delay ("48h", as in the rows). */
export function StoresPage() {
  const routeState = useInitialRouteState<{ region: string; time: string }>();
  const { visibleRows, tab: stageTab, filters } = useVolumePending();
  const stores = useMemo(() => {
    const late = visibleRows.filter(
      (row) => regionOf(row) === routeState?.region && row.delay === routeState.time,
    );
    return volumesBy(late, ({ name_store_destin }) => name_store_destin, stageTab, filters);
  }, [visibleRows, routeState, stageTab, filters]);
  if (!routeState) return <Navigate to="/distribution-center/vol-pending" replace />;
  return (
    <VolumePageLayout title={`Reg. ${routeState.region}`} subtitle="Lojas">
      <XCard radius="l" border="solid">
        <Line>
          <XText weight="bold">{volumesOrKgLabel(filters, { forVolumes: 'Volumes' })} Total</XText>
          <XText weight="bold">
            {formatRoundedUp(stores.reduce((sum, { vol }) => sum + vol, 0))}
          </XText>
        </Line>
        <XDivider />
        <VirtualList
          items={stores.filter(({ vol }) => vol > 0)}
          keyOf={({ key }) => key}
          estimatedHeight={44}
          renderRow={({ key, vol }) => (
            <Line>
              <XText fontSize={12}>{key}</XText>
              <XTag
                text={`${formatRoundedUp(vol)} ${volumesOrKgLabel(filters, { forVolumes: 'Volumes' })}`}
                color="sky-blue"
              />
            </Line>
          )}
        />
      </XCard>
    </VolumePageLayout>
  );
}
