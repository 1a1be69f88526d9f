import { XBox, XEmptyState, XText } from '@team_tovi/kelpa';
import styles from './NotFound.module.css';

interface NotFoundProps {
  title: string;
  subtitle?: string;
}

/** Says that nothing is there yet, in the middle of the room that is left. */
export const NotFound = ({ title, subtitle }: NotFoundProps) => (
  <XBox gap="m" horizontalAlign="center" verticalAlign="center" className={styles.root}>
    <XEmptyState type="not-found" />
    <XText fontSize={8} weight="bold" textAlign="center">
      {title}
    </XText>
    {subtitle && (
      <XText fontSize={10} color="dim" lineHeight="title" textAlign="center">
        {subtitle}
      </XText>
    )}
  </XBox>
);
