import { LoadFailed } from '@mobile/feature-kit';
import { XBox, XSkeleton } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { LastUpdatedText } from './LastUpdatedText';

interface IndicatorContentProps {
  /** The load status of the indicator's figures. */
  query: { isLoading: boolean; hasFailed: boolean; lastUpdated?: Date | number; refetch(): void };
  children: ReactNode;
}

const SKELETON_KEYS = [1, 2, 3, 4];

/** An indicator's figures, with their time; placeholders while they load, and a button to try again after a failure. */
export function IndicatorContent({ query, children }: IndicatorContentProps) {
  if (query.hasFailed) return <LoadFailed onRetry={query.refetch} />;
  if (query.isLoading) {
    return (
      <XBox gap="m" aria-busy="true">
        <XSkeleton type="text" width="l" />
        {SKELETON_KEYS.map((key) => (
          <XSkeleton key={key} type="image" size="l" width="xl" />
        ))}
      </XBox>
    );
  }
  return (
    <XBox gap="m">
      {query.lastUpdated && <LastUpdatedText dateToShow={new Date(query.lastUpdated)} />}
      {children}
    </XBox>
  );
}
