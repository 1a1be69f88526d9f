import { Donut } from '@mobile/charts';
import { XCard, XDivider, XText } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import { completionRate, type ICounters } from '../stats/stats';
import styles from './CardStats.module.css';

const LINES = [
  { name: 'completed', label: 'Finalizadas', color: '#11A279' },
  { name: 'pending', label: 'Pendentes', color: '#4A96FF' },
  { name: 'canceled', label: 'Canceladas', color: '#EB4849' },
] as const;

export const rateText = (rate: number): string => `${rate.toFixed(2)}%`;

interface StatsProps {
  counters: ICounters;
  /** Leaves out "Taxa de Conclusão" below the figures: the ring shows it, too. */
  withoutRateLine?: boolean;
}

/** What was done of a kind, in figures and as a ring. */
export function Stats({ counters, withoutRateLine }: StatsProps) {
  const { completed, pending, canceled } = counters;
  const rate = rateText(completionRate(counters));
  const series = useMemo(() => {
    // Without any tasks, the ring is drawn as if all were done.
    const isIdle = completed + pending + canceled === 0;
    const values = { completed: isIdle ? 1 : completed, pending, canceled };
    return LINES.map(({ name, label, color }) => ({ label, color, value: values[name] }));
  }, [completed, pending, canceled]);
  return (
    <div className={styles.stats}>
      <div>
        {LINES.map(({ name, label, color }) => (
          <div key={name} className={styles.line}>
            <span style={{ background: color }} />
            {label}: {counters[name]}
          </div>
        ))}
        {!withoutRateLine && (
          <div>
            <b>Taxa de Conclusão:</b> {rate}
          </div>
        )}
      </div>
      <Donut series={series} centreText={rate} strokeWidth={4} />
    </div>
  );
}

interface CardStatsProps {
  title: string;
  counters: ICounters;
  onClick?(): void;
}

/** With `onClick` it also offers to show more. */
export const CardStats = ({ title, counters, onClick }: CardStatsProps) => (
  <XCard onClick={onClick}>
    <XText weight="bold">{title}</XText>
    <Stats counters={counters} />
    {onClick && (
      <>
        <XDivider />
        <XText textAlign="center" className={styles.showMore}>
          Ver mais
        </XText>
      </>
    )}
  </XCard>
);
