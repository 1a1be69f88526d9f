import { useGoBack } from '@mobile/feature-kit';
import { XBody, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { FilterTab } from '../components/FilterTab';
import { IndicatorContent } from '../components/IndicatorContent';
import { IndicatorHeader } from '../components/IndicatorHeader';
import { STAGES, useVolumePending } from './use-volume-pending';

interface VolumePageLayoutProps {
  title: string;
  subtitle?: string;
  children: ReactNode;
}

/** Shared by the three pages of the pending volume. The tabs are the stages; a chosen one holds on all pages. */
export function VolumePageLayout({ title, subtitle, children }: VolumePageLayoutProps) {
  const { storeId, hasFilter, tab, setTab, ...query } = useVolumePending();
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
      <XBody isFull={query.hasFailed}>
        <IndicatorContent query={query}>{children}</IndicatorContent>
      </XBody>
    </XPage>
  );
}
