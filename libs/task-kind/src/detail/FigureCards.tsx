import { XCard, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './FigureCards.module.css';

export interface Figure {
  label: string;
  value: string;
}

interface FigureCardsProps {
  figures: Figure[];
  isLoading?: boolean;
  /** Says why figures are missing, in the room that they leave. */
  failure?: ReactNode;
}

/** Gives the placeholder of a loading figure its width. */
const USUAL_LENGTH = 'R$ 00,00';

/** The figures that matter most, side by side. */
export const FigureCards = ({ figures, isLoading, failure }: FigureCardsProps) =>
  (figures.length > 0 || failure) && (
    <div className={failure ? `${styles.root} ${styles.incomplete}` : styles.root}>
      {figures.map(({ label, value }) => (
        <XCard key={label} size="s" border="solid">
          <XText fontSize={12} color="dim">
            {label}
          </XText>
          <XText fontSize={8} weight="bold" skeleton={isLoading}>
            {isLoading ? USUAL_LENGTH : value}
          </XText>
        </XCard>
      ))}
      {failure && <div className={styles.failure}>{failure}</div>}
    </div>
  );
