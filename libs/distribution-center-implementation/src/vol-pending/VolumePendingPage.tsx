import { useNavigation } from '@mobile/feature-kit';
import { XBox, XCard, XIcon, XText } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { formatRoundedUp } from '../components/format';
import { Line } from '../components/Line';
import { ProgressRing } from '../components/ProgressRing';
import { useVolumePending, volumesOrKgLabel } from './use-volume-pending';
import { VolumePageLayout } from './VolumePageLayout';
import styles from './VolumePendingPage.module.css';
import { volumesByDelay } from './volumes';

/** What the centre still owes to the stores ("pendência volume"), by how long they have been waiting. */
export function VolumePendingPage() {
  const { visibleRows, tab: stageTab, filters } = useVolumePending();
  const { push } = useNavigation();
  const delays = useMemo(
    () => volumesByDelay(visibleRows, stageTab, filters),
    [visibleRows, stageTab, filters],
  );
  return (
    <VolumePageLayout title="Pendência volume">
      <XBox gap="m">
        {delays.map(({ key, vol, percent }) => (
          <XCard
            key={key}
            size="l"
            border="solid"
            radius="xl"
            onClick={
              percent > 0
                ? () => push('/distribution-center/vol-pending/region', { time: key })
                : undefined
            }
          >
            <Line>
              <div>
                <XText fontSize={10} weight="bold">
                  {key}
                </XText>
                <XText fontSize={10} color="dim">
                  {formatRoundedUp(vol)} {volumesOrKgLabel(filters, { forVolumes: 'Volumes' })}
                </XText>
              </div>
              <div className={styles.percentage}>
                <ProgressRing progress={percent} />
                {/* Rounding can bring the percentage above 100. */}
                <XText fontSize={10} weight="bold">
                  {Math.min(percent, 100).toFixed(2)}%
                </XText>
                <XIcon name="chevron-right-outline" size="s" color="dim" />
              </div>
            </Line>
          </XCard>
        ))}
      </XBox>
    </VolumePageLayout>
  );
}
