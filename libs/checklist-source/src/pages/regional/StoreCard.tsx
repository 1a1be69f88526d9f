import { XBox, XCard, XTagState, XText } from '@team_tovi/kelpa';
import type { StoreStatistics } from '../../contexts/create-checklists';
import { REVIEW_STATES } from '../../review/review-states';
import styles from './StoreCard.module.css';
import { getCounter } from './store-list';

interface Props {
  item: StoreStatistics;
  onClick(item: StoreStatistics): void;
}

interface CounterProps {
  label: string;
  count: string;
  color: string;
}

const Counter = ({ label, count, color }: CounterProps) => (
  <XBox orientation="horizontal" horizontalAlign="between">
    <XText fontSize={12} color="dim">
      {label}
    </XText>
    <span className={styles.count}>
      <XText fontSize={12} weight="bold" color={color}>
        {count}
      </XText>
    </span>
  </XBox>
);

function Status({ stateParsed }: Pick<StoreStatistics, 'stateParsed'>) {
  if (!stateParsed) return null;
  const { label, state } = REVIEW_STATES[stateParsed];
  return <XTagState type="solid" size="s" text={label} state={state} />;
}

/** How one store's checklist stands, with the numbers of its answers. */
export const StoreCard = ({ item, onClick }: Props) => (
  <XCard size="s" onClick={() => onClick(item)}>
    <XBox gap="s">
      <XText weight="bold">{item.store}</XText>
      <Counter label="Não conforme" count={getCounter(item, 'Não')} color="red-refuse" />
      <Counter label="Conforme" count={getCounter(item, 'Sim')} color="green-check" />
      <XBox horizontalAlign="center">
        <Status stateParsed={item.stateParsed} />
      </XBox>
    </XBox>
  </XCard>
);
