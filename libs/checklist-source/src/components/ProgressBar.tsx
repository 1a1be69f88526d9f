import { XBox, XText } from '@team_tovi/kelpa';
import { text } from '../locales';
import styles from './ProgressBar.module.css';

interface Props {
  completed?: number;
  /** Missing while the checklist loads: then the bar is empty. */
  total?: number;
}

/** How many of a checklist's activities have been answered. "Começar" always stands below the left end of the bar. */
export const ProgressBar = ({ completed = 0, total }: Props) => (
  <div>
    <div className={styles.track}>
      <div className={styles.fill} style={{ width: `${total ? (completed * 100) / total : 0}%` }} />
    </div>
    <XBox orientation="horizontal" horizontalAlign="between">
      <XText fontSize={12} color="dim">
        {text('TO_START')}
      </XText>
      <XText fontSize={12} color="dim">
        {total !== undefined && `${completed} de ${total} ${text('TASKS')}`}
      </XText>
    </XBox>
  </div>
);
