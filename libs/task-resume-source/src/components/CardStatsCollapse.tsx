import { XCard, XIcon, XTag, XText } from '@team_tovi/kelpa';
import { type IStoreStats, PROMOTERS_FROM } from '../stats/stats';
import { rateText, Stats } from './CardStats';
import styles from './CardStatsCollapse.module.css';

interface Props {
  store: IStoreStats;
  isOpen: boolean;
  onToggle(): void;
}

/** One store's part in the figures of a kind. */
export function CardStatsCollapse({ store, isOpen, onToggle }: Props) {
  // `unit` has the store's name, and as `detail` its banner and region. `tx` is the percentage of its tasks that are
  // done: from `PROMOTERS_FROM` on it is one of the "Promotores".
  const { id, unit, tx } = store;
  return (
    <XCard border="solid" onClick={onToggle}>
      <div className={styles.head}>
        <div className={styles.name}>
          <XText weight="bold" lineClamp={1}>
            {[id, unit?.name].filter(Boolean).join(' - ')}
          </XText>
          <XText fontSize={12} color="medium">
            {unit?.detail}
          </XText>
        </div>
        {/* Once the card is open, its ring has the rate. */}
        {!isOpen && (
          <XTag size="s" text={rateText(tx)} color={tx >= PROMOTERS_FROM ? 'green' : 'red'} />
        )}
        <XIcon size="s" name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'} />
      </div>
      {isOpen && <Stats counters={store} withoutRateLine />}
    </XCard>
  );
}
