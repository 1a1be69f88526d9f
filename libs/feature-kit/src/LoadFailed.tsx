import { XBox, XButton, XEmptyState } from '@team_tovi/kelpa';
import { useEffect, useEffectEvent, useState } from 'react';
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
  const retry = useEffectEvent(onRetry);
  const [isRetryDue, setRetryDue] = useState(false);
  useEffect(() => {
    if (!retriesOnceOnline) return;
    const onOnline = () => setRetryDue(true);
    window.addEventListener('online', onOnline);
    return () => window.removeEventListener('online', onOnline);
  }, [retriesOnceOnline]);
  // A page below another module, such as the scanner, waits until it is seen again: its notices would stand there.
  const retriesNow = useIsVisible() && isRetryDue;
  useEffect(() => {
    if (!retriesNow) return;
    setRetryDue(false);
    retry();
  }, [retriesNow]);
  return (
    <XBox horizontalAlign="center" style={{ marginBlock: 'auto' }}>
      <XEmptyState type="warning" title={title} subtitle="Verifique a conexão e tente novamente." />
      <XButton type="outline" icon="refresh-cw-outline" text="Tentar novamente" onClick={onRetry} />
    </XBox>
  );
}
