import { XBox, XButton, XEmptyState } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent } from 'react';
import { useIsVisible } from './back-button';

interface LoadFailedProps {
  title?: string;
  onRetry(): void;
  /** Not needed with `useFetch`, which does so by itself. */
  retriesOnceOnline?: boolean;
}

/** In place of something that could not be loaded. */
export function LoadFailed({
  title = 'Não foi possível carregar',
  onRetry,
  retriesOnceOnline = false,
}: LoadFailedProps) {
  const isWaiting = useIsVisible() && retriesOnceOnline;
  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (!isWaiting) return;
    const onOnline = () => retry();
    window.addEventListener('online', onOnline);
    return () => window.removeEventListener('online', onOnline);
  }, [isWaiting]);
  return (
    <XBox horizontalAlign="center" style={{ marginBlock: 'auto' }}>
      <XEmptyState type="warning" title={title} subtitle="Verifique a conexão e tente novamente." />
      <XButton type="outline" icon="refresh-cw-outline" text="Tentar novamente" onClick={onRetry} />
    </XBox>
  );
}
