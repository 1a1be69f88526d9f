import { LoadFailed } from '@mobile/feature-kit';
import { XBox, XSkeleton } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { LastUpdatedText } from './LastUpdatedText';

interface AnsweredProps {
  /** How the loading of the indicator's figures stands. */
  of: { isLoading: boolean; hasFailed: boolean; lastUpdated?: Date; refetch(): void };
  children: ReactNode;
}

const PLACES = [1, 2, 3, 4];

/**
 * Shows an indicator's figures, with the time of their last update. Until they are there it shows placeholders, and
 * after a failure a button to try again.
 */
export function Answered({ of: answer, children }: AnsweredProps) {
  if (answer.hasFailed) return <LoadFailed onRetry={answer.refetch} />;
  if (answer.isLoading) {
    return (
      <XBox gap="m" aria-busy="true">
        <XSkeleton type="text" width="l" />
        {PLACES.map((place) => (
          <XSkeleton key={place} type="image" size="l" width="xl" />
        ))}
      </XBox>
    );
  }
  return (
    <XBox gap="m">
      {answer.lastUpdated && <LastUpdatedText dateToShow={answer.lastUpdated} />}
      {children}
    </XBox>
  );
}
