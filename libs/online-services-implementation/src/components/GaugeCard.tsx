import type { Slice } from '@mobile/charts';
import { formatTitle } from '@mobile/sales-module';
import { XGaugeGraph } from '@team_tovi/kelpa';
import { useMemo } from 'react';

interface GaugeCardProps {
  loading: boolean;
  series: Slice[];
  format(value: number): string;
  /** What stands above the values; nothing without it. */
  rowTitles?: { col2?: string };
  onClick(): void;
}

/** A ring with the share of each service, on a card. */
export function GaugeCard({ loading, series, format, rowTitles, onClick }: GaugeCardProps) {
  // As long as the series is the same, so are the slices: new ones would begin the ring's animation again.
  const slices = useMemo(
    () => series.map((slice) => ({ ...slice, label: formatTitle(slice.label) })),
    [series],
  );
  return (
    <XGaugeGraph
      title="Participação por tipo de serviço"
      titleRows={{ col1: '', col2: rowTitles?.col2 ?? '', col3: '' }}
      skeleton={loading}
      format={format}
      series={slices}
      onClick={onClick}
    />
  );
}
