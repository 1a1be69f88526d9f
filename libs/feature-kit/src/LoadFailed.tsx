import { XBox, XButton, XEmptyState } from '@team_tovi/kelpa';

interface LoadFailedProps {
  title?: string;
  onRetry(): void;
}

/** In place of something that could not be loaded. */
export const LoadFailed = ({ title = 'Não foi possível carregar', onRetry }: LoadFailedProps) => (
  <XBox horizontalAlign="center" style={{ marginBlock: 'auto' }}>
    <XEmptyState type="warning" title={title} subtitle="Verifique a conexão e tente novamente." />
    <XButton type="outline" icon="refresh-cw-outline" text="Tentar novamente" onClick={onRetry} />
  </XBox>
);
