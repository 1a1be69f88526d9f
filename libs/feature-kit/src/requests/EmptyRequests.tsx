import { XBody, XBox, XEmptyState, XSkeleton, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { LoadFailed } from '../LoadFailed';

interface EmptyRequestsProps {
  /** Why it isn't known whether there are requests. */
  missing?: 'loading' | 'failed';
  onRetry(): void;
  /** Given when a search found nothing. */
  notFoundTexts?: { title: string; subtitle: string };
  /** Said when there are no requests at all. */
  emptyText: string;
  /** Stands above the words. */
  children?: ReactNode;
}

/** In place of a list without rows. Says that there are no requests only when that is known. */
export function EmptyRequests(props: EmptyRequestsProps) {
  const { missing, onRetry, notFoundTexts, emptyText, children } = props;
  if (missing === 'loading') {
    return (
      <XBody>
        <XBox gap="m">
          <XText color="dim">Buscando...</XText>
          <XSkeleton type="image" width="xl" />
        </XBox>
      </XBody>
    );
  }
  if (missing === 'failed') {
    return (
      <XBody isFull>
        <LoadFailed
          title="Não foi possível carregar as solicitações"
          onRetry={onRetry}
          retriesOnceOnline
        />
      </XBody>
    );
  }
  return (
    <XBody isFull>
      {children}
      {notFoundTexts ? (
        <XEmptyState type="not-found" {...notFoundTexts} centered />
      ) : (
        <XEmptyState
          type="up-to-date"
          title="Você tem tudo em ordem"
          subtitle={emptyText}
          centered
        />
      )}
    </XBody>
  );
}
