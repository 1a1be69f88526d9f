import { XBox, XText } from '@team_tovi/kelpa';
import styles from './ProgressBar.module.css';

interface Props {
  completed: number;
  total: number;
}

export const ProgressBar = ({ completed, total }: Props) => (
  <div>
    <div className={styles.track}>
      <div className={styles.fill} style={{ width: `${total && (completed * 100) / total}%` }} />
    </div>
    <XBox orientation="horizontal" horizontalAlign="between">
      <XText fontSize={12} color="dim">
        Começar
      </XText>
      <XText fontSize={12} color="dim">
        {completed} de {total} tarefas
      </XText>
    </XBox>
  </div>
);
