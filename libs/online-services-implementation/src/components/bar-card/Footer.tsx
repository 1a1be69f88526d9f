import { GOAL_COLORS } from '@mobile/charts';
import { XBox, XSkeleton, XText } from '@team_tovi/kelpa';
import styles from './BarCard.module.css';

interface FooterProps {
  loading: boolean;
  /** When the sales were last brought up to date. */
  hourAt?: string;
  minuteAt?: string;
  /** The third bar's colours, above the goal and below it. */
  greenColor: string;
  redColor: string;
  /** Whether the day will end above its goal. */
  validateProjectionRelationTarget: boolean;
}

/** Says what each of the three bars is. */
export function Footer(props: FooterProps) {
  const { loading, hourAt, minuteAt, validateProjectionRelationTarget: endsAboveGoal } = props;
  const time = hourAt && minuteAt ? `(${hourAt}h ${minuteAt}min)` : '';
  const rows = [
    { label: 'Venda até', detail: time, color: GOAL_COLORS.reached },
    { label: 'Meta até', detail: time, color: GOAL_COLORS.dueByNow },
    {
      label: 'Projeção dia',
      detail: '(hoje)',
      color: endsAboveGoal ? props.greenColor : props.redColor,
    },
  ];
  return (
    <XBox gap="xs" className={styles.footer}>
      {rows.map(({ label, detail, color }) => (
        <XBox key={label} orientation="horizontal" gap="s">
          {loading ? (
            <XSkeleton type="text" size="s" width="m" />
          ) : (
            <>
              <i className={styles.legendDot} style={{ background: color }} />
              <XText weight="bold" fontSize={12}>
                {label}
              </XText>
              <XText fontSize={12} color="disabled">
                {detail}
              </XText>
            </>
          )}
        </XBox>
      ))}
    </XBox>
  );
}
