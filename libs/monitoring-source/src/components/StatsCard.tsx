import { BRASILIA_TIME, formatDateOrEmpty } from '@mobile/platform';
import { XBar, XBox, XCard, XIcon, XSkeleton, XText } from '@team_tovi/kelpa';
import { type ReactNode, useState } from 'react';

interface StatsCardProps {
  label: string;
  /** In UTC. The card shows the time in Brasília, three hours earlier. */
  updated_at?: string;
  /** How much of what was sent has arrived, from 0 to 100. Where nothing was sent, nothing is missing. */
  percent?: number;
  /** The numbers behind `percent`, which a tap unfolds. */
  children?: ReactNode;
  /** Unfolded from the start. */
  startOpen?: boolean;
  skeleton?: boolean;
}

/** The result of a check, as a bar. `startOpen` and `skeleton` are for further checks: the one so far uses neither. */
export function StatsCard(props: StatsCardProps) {
  const { label, updated_at, percent = 100, children, startOpen = false, skeleton } = props;
  const [isOpen, setOpen] = useState(startOpen);
  if (skeleton) return <XSkeleton type="image" size="xl" width="xl" />;
  return (
    <XCard onClick={children ? () => setOpen(!isOpen) : undefined}>
      <XBox gap="m">
        <div>
          <XText weight="bold">{label}</XText>
          <XText fontSize={12} color="dim">
            Atualizado em: {formatDateOrEmpty(updated_at, 'DD/MM/YYYY HH:MM', BRASILIA_TIME)}hrs
          </XText>
        </div>
        <XBox gap="s">
          <XBox orientation="horizontal" horizontalAlign="between">
            <XText color="dim">Taxa de Recepção</XText>
            <XText weight="bold">{Math.round(percent)}%</XText>
          </XBox>
          <XBar progress={percent} color={percent === 100 ? 'success' : 'error'} />
        </XBox>
        {isOpen && children}
        {children && (
          <XBox orientation="horizontal" horizontalAlign="center" gap="s">
            <XText weight="bold">{isOpen ? 'Ver menos' : 'Ver mais'}</XText>
            <XIcon name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'} size="xs" />
          </XBox>
        )}
      </XBox>
    </XCard>
  );
}
