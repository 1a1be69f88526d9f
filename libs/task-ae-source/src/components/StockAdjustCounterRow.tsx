import { XText } from '@team_tovi/kelpa';
import styles from './StockAdjustCounterRow.module.css';

interface StockAdjustCounterRowProps {
  label: string;
  value: string;
  isTotal?: boolean;
  valueBold?: boolean;
}

export const StockAdjustCounterRow = (props: StockAdjustCounterRowProps) => {
  const { label, value, isTotal, valueBold } = props;
  return (
    <div className={styles.root}>
      <XText
        fontSize={11}
        weight={isTotal ? 'bold' : undefined}
        color={isTotal ? 'darkest' : 'medium'}
      >
        {label}
      </XText>
      <XText fontSize={11} weight={isTotal || valueBold ? 'bold' : undefined}>
        {value}
      </XText>
    </div>
  );
};
