import { XText } from '@team_tovi/kelpa';
import styles from './LabelledLine.module.css';

interface LabelledLineProps {
  label: string;
  value: string | number;
  isHeading?: boolean;
}

export const LabelledLine = ({ label, value, isHeading }: LabelledLineProps) => (
  <div className={styles.root}>
    <XText weight={isHeading ? 'bold' : undefined} color={isHeading ? 'darkest' : 'dim'}>
      {/* Without the blank, screen readers run the label into the value. */}
      {label}{' '}
    </XText>
    <XText weight={isHeading ? 'bold' : undefined} color="darkest" textAlign="right">
      {value}
    </XText>
  </div>
);
