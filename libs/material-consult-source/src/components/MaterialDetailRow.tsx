import { XText } from '@team_tovi/kelpa';
import styles from './MaterialDetailRow.module.css';

interface DetailRowProps {
  label: string;
  value: string | number;
}

/** One fact of a product. */
export const MaterialDetailRow = ({ label, value }: DetailRowProps) => (
  <div className={styles.root}>
    <XText color="dim">{label}</XText>
    <XText color="darkest" textAlign="right">
      {value}
    </XText>
  </div>
);
