import { number2Currency } from '@mobile/ondra-br-common-components';
import { XBox, XCard, XIcon, XSymbol, XText } from '@team_tovi/kelpa';
import { formatNumber } from '../components/format';
import { Line } from '../components/Line';
import { ProgressRing } from '../components/ProgressRing';
import styles from './DataSummaryGraphComponent.module.css';
import type { ISummary } from './summary';

/** Above a list of appointments: their worth, their volume, and their share of all. */
export const DataSummaryGraphComponent = (summary: ISummary) => (
  <XCard>
    <Line>
      <XBox gap="s">
        <div>
          <XText weight="bold">{summary.title}</XText>
          <XText fontSize={11} color="dim">
            {summary.description}
          </XText>
        </div>
        <div className={styles.figure}>
          <XIcon name="calculator-filled" size="xs" />
          {number2Currency(summary.totalMoney)}
        </div>
        <div className={styles.figure}>
          <XSymbol name="generic-neutral" size="xs" />
          {formatNumber(summary.totalVolume)} Volumes
        </div>
      </XBox>
      <ProgressRing
        size={90}
        progress={summary.percent}
        middleText={`${summary.percent.toFixed(2)}%`}
      />
    </Line>
  </XCard>
);
