import { XBar, XBox, XCard, XIcon, XText } from '@team_tovi/kelpa';
import styles from './CardShowMore.module.css';

interface CardShowMoreProps {
  label: string;
  /** Beside the arrow. */
  subLabel?: string;
  description: string;
  percent: number;
  /** Shown in place of the percentage. */
  volume?: string;
  disabled?: boolean;
  onClick(): void;
}

/** A card with a figure, and its share as a bar. The arrow opens the page with the details. */
export function CardShowMore(props: CardShowMoreProps) {
  const { label, subLabel, description, percent, volume, disabled, onClick } = props;
  return (
    <XCard disabled={disabled}>
      <XBox gap="s">
        <div className={styles.row}>
          <XText fontSize={10} weight="bold">
            {label}
          </XText>
          <button
            type="button"
            className={styles.more}
            aria-label={`${label} ${subLabel ?? ''}`.trim()}
            disabled={disabled}
            onClick={onClick}
          >
            {subLabel}
            <XIcon name="chevron-right-outline" size="s" color="disabled" />
          </button>
        </div>
        <XBar progress={percent} />
        <div className={styles.row}>
          <XText fontSize={11} color="medium">
            {description}
          </XText>
          <XText fontSize={11} color="medium">
            {volume ? `${volume} Volumes` : `${percent.toFixed(2)}%`}
          </XText>
        </div>
      </XBox>
    </XCard>
  );
}
