import { formatDateOrEmpty } from '@mobile/platform';
import { XBox, XCard, XTagState, XText } from '@team_tovi/kelpa';
import type { IReading } from '../water-use/daily-use';
import styles from './CardMetric.module.css';

/** What the meter showed on one day, and what was used since the reading before. */
export function CardMetric({ reading }: { reading: IReading }) {
  const { _id: day, state } = reading;
  const isRead = state === 'COMPLETED';
  return (
    <XCard>
      <XBox gap="s">
        <div className={styles.head}>
          <XText weight="bold">{formatDateOrEmpty(day, 'DD/MM/YYYY')}</XText>
          <XTagState
            type="solid"
            size="s"
            text={isRead ? 'Realizada' : 'Cancelada'}
            state={isRead ? 'success' : 'neutral'}
          />
        </div>
        <div className={styles.figures}>
          <XText fontSize={11}>
            <XText color="medium">Medição:</XText> {(isRead && reading.meter_reading) || '-'}
          </XText>
          <XText fontSize={11}>
            <XText color="medium">Variação:</XText> {reading.diff ?? '-'}
          </XText>
        </div>
      </XBox>
    </XCard>
  );
}
