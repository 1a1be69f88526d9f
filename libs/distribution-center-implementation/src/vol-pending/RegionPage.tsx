import { useInitialRouteState, useNavigation } from '@mobile/feature-kit';
import { XBox, XCard } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { Navigate } from 'react-router-dom';
import { formatRoundedUp } from '../components/format';
import { regionOf, useVolumePending, volumesOrKgLabel } from './use-volume-pending';
import { VolumePageLayout } from './VolumePageLayout';
import { DELAYS, volumesBy } from './volumes';

/** The pending volume of each region, for the tapped delay ("48 Hrs."). */
export function RegionPage() {
  const routeState = useInitialRouteState<{ time: string }>();
  const delayLabel = routeState?.time ?? '';
  const { visibleRows, tab: stageTab, filters } = useVolumePending();
  const { push } = useNavigation();
  const regions = useMemo(() => {
    const late = visibleRows.filter(({ delay }) => delay === DELAYS[delayLabel]);
    return volumesBy(late, regionOf, stageTab, filters);
  }, [visibleRows, delayLabel, stageTab, filters]);
  if (!routeState) return <Navigate to="/distribution-center/vol-pending" replace />;
  return (
    <VolumePageLayout title={`Regional - ${delayLabel}`} subtitle="Pendência volume">
      <XBox gap="m">
        {regions.map(({ key, vol }) => (
          <XCard
            key={key}
            size="l"
            border="solid"
            radius="xl"
            title={key}
            count={`${formatRoundedUp(vol)} ${volumesOrKgLabel(filters, { forVolumes: 'vol' })}`}
            disabled={vol <= 0}
            onClick={() =>
              push('/distribution-center/vol-pending/store', {
                region: key,
                time: DELAYS[delayLabel], // as in the rows: "48h"
              })
            }
          />
        ))}
      </XBox>
    </VolumePageLayout>
  );
}
