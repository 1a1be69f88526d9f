import {
  aggregateInvoiceSales,
  BarCard,
  GaugeCard,
  type ISalesRecord,
  lastUpdateTexts,
  measureByCode,
  totalsFormatter,
  useSales,
  XCardIndicator,
} from '@mobile/sales-module';
import { XBox, XSkeleton, XText } from '@team_tovi/kelpa';
import { useMemo } from 'react';
import styles from './Figures.module.css';
import { indicatorsOf } from './indicators';
import { slicesOf } from './sale-types';

interface FiguresProps {
  record?: ISalesRecord;
  measure: number;
  isLoading: boolean;
  onOpenSaleTypeShares(): void;
  onOpen(measure: number): void;
}

/** The body of a dashboard. */
export function Figures({
  record,
  measure,
  isLoading,
  onOpenSaleTypeShares,
  onOpen,
}: FiguresProps) {
  const { filters, seeByLabels } = useSales();
  const { lastUpdate, closedTime: comparedUntil, hour } = lastUpdateTexts(record?.info._lastUpdate);
  const invoices = record?.current.invoiceTypes;
  const groups = useMemo(
    () => aggregateInvoiceSales({ data: invoices, filter: measure }),
    [invoices, measure],
  );
  const slices = useMemo(() => slicesOf(groups), [groups]);
  // `pastByDate` are last year's figures, whether they are of the same date or of the same weekday.
  const { d: today, pastByDate: lastYear } = record?.current.indicators ?? {};
  const goal = record?.current.dashboard;
  const { hasGoal: mayHaveGoal, totalsTitle } = measureByCode(measure) ?? {};
  const hasGoal = Boolean(
    mayHaveGoal && goal?.budget && goal.accumulated_budget_hour && goal.daily_projection,
  );
  const lineOrSkeleton = (text: string) =>
    text && (isLoading ? <XSkeleton type="text" size="s" /> : <XText fontSize={12}>{text}</XText>);
  return (
    <>
      {lineOrSkeleton(lastUpdate)}
      {hasGoal && (
        <BarCard
          seeBy={seeByLabels[measure] ?? ''}
          goal={goal?.budget}
          accumulatedLastHour={goal?.accumulated_last_hour}
          accumulatedTargetHour={goal?.accumulated_budget_hour}
          projectionDay={goal?.daily_projection}
          salesUntil={hour}
          filters={filters}
          loading={isLoading}
        />
      )}
      {groups.length > 0 && (
        <GaugeCard
          skeleton={isLoading}
          // Above the column with the sums.
          rowTitles={{ col2: totalsTitle }}
          format={totalsFormatter(measure)}
          series={slices}
          onClick={onOpenSaleTypeShares}
        />
      )}
      {lineOrSkeleton(comparedUntil)}
      <div className={styles.indicators}>
        {indicatorsOf(today, lastYear).map((column) => (
          <XBox key={column[0]?.measure} gap="m">
            {column.map(({ measure: shown, ...card }) => (
              <XCardIndicator
                key={shown}
                {...card}
                loading={isLoading}
                onClick={() => onOpen(shown)}
              />
            ))}
          </XBox>
        ))}
      </div>
    </>
  );
}
