import { useNavigation, useRouteState } from '@mobile/feature-kit';
import { XBox, XCard } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { wholeUp } from '../components/format';
import { regionOf, unitOf, useVolumePending } from './state';
import { VolumeFrame } from './VolumeFrame';
import { DELAYS, volumesBy } from './volumes';

/** The pending volume of each region, for the delay that the user tapped ("48 Hrs."). */
export function RegionPage() {
  const [chosen] = useState(useRouteState<{ time: string }>());
  const label = chosen?.time ?? '';
  const { shown, tab, filters } = useVolumePending();
  const { push } = useNavigation();
  const regions = useMemo(() => {
    const late = shown.filter(({ delay }) => delay === DELAYS[label]);
    return volumesBy(late, regionOf, tab, filters);
  }, [shown, label, tab, filters]);
  if (!chosen) return <Navigate to="/distribution-center/vol-pending" replace />;
  return (
    <VolumeFrame title={`Regional - ${label}`} subtitle="Pendência volume">
      <XBox gap="m">
        {regions.map(({ key, vol }) => (
          <XCard
            key={key}
            size="l"
            border="solid"
            radius="xl"
            title={key}
            count={`${wholeUp(vol)} ${unitOf(filters, 'vol')}`}
            disabled={vol <= 0}
            onClick={() =>
              push('/distribution-center/vol-pending/store', { region: key, time: DELAYS[label] })
            }
          />
        ))}
      </XBox>
    </VolumeFrame>
  );
}
