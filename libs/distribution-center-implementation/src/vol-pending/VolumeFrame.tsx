import { useGoBack } from '@mobile/feature-kit';
import { XBody, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { Answered } from '../components/Answered';
import { FilterTab } from '../components/FilterTab';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { STAGES, useVolumePending } from './state';

interface VolumeFrameProps {
  title: string;
  subtitle?: string;
  children: ReactNode;
}

/**
 * What the three pages of the pending volume have in common. The tabs are the stages; one that is chosen holds on all
 * pages.
 */
export function VolumeFrame({ title, subtitle, children }: VolumeFrameProps) {
  const { storeId, hasFilter, tab, setTab, ...answer } = useVolumePending();
  return (
    <XPage>
      <IndicatorHeader
        title={title}
        subtitle={subtitle}
        storeId={storeId}
        hasFilter={hasFilter}
        filterPath="/distribution-center/filters"
        onBack={useGoBack()}
      >
        <FilterTab tabs={Object.keys(STAGES)} current={tab} setTab={setTab} />
      </IndicatorHeader>
      <XBody isFull={answer.hasFailed}>
        <Answered of={answer}>{children}</Answered>
      </XBody>
    </XPage>
  );
}
