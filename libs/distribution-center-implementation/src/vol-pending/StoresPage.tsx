import { useRouteState, VirtualList } from '@mobile/feature-kit';
import { XCard, XDivider, XTag, XText } from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { Navigate } from 'react-router-dom';
import { wholeUp } from '../components/format';
import { Line } from '../components/Line';
import { regionOf, unitOf, useVolumePending } from './state';
import { VolumeFrame } from './VolumeFrame';
import { volumesBy } from './volumes';

/** The pending volume of each store of a region, for the delay that the user has tapped. */
export function StoresPage() {
  const [chosen] = useState(useRouteState<{ region: string; time: string }>());
  const { shown, tab, filters } = useVolumePending();
  const stores = useMemo(() => {
    const late = shown.filter(
      (row) => regionOf(row) === chosen?.region && row.delay === chosen.time,
    );
    return volumesBy(late, ({ name_store_destin }) => name_store_destin, tab, filters);
  }, [shown, chosen, tab, filters]);
  if (!chosen) return <Navigate to="/distribution-center/vol-pending" replace />;
  return (
    <VolumeFrame title={`Reg. ${chosen.region}`} subtitle="Lojas">
      <XCard radius="l" border="solid">
        <Line>
          <XText weight="bold">{unitOf(filters, 'Volumes')} Total</XText>
          <XText weight="bold">{wholeUp(stores.reduce((sum, { vol }) => sum + vol, 0))}</XText>
        </Line>
        <XDivider />
        <VirtualList
          items={stores.filter(({ vol }) => vol > 0)}
          keyOf={({ key }) => key}
          estimatedHeight={44}
          renderRow={({ key, vol }) => (
            <Line>
              <XText fontSize={12}>{key}</XText>
              <XTag text={`${wholeUp(vol)} ${unitOf(filters, 'Volumes')}`} color="sky-blue" />
            </Line>
          )}
        />
      </XCard>
    </VolumeFrame>
  );
}
