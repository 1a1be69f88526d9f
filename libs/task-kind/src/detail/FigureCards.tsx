import { XCard, XText } from '@team_tovi/kelpa';
import styles from './FigureCards.module.css';

export interface Figure {
  label: string;
  value: string;
}

/** The figures that matter most, side by side. */
export const FigureCards = ({ figures, isLoading }: { figures: Figure[]; isLoading?: boolean }) =>
  figures.length > 0 && (
    <div className={styles.root}>
      {figures.map(({ label, value }) => (
        <XCard key={label} size="s" border="solid">
          <XText fontSize={12} color="dim">
            {label}
          </XText>
          <XText fontSize={8} weight="bold" skeleton={isLoading}>
            {value}
          </XText>
        </XCard>
      ))}
    </div>
  );
