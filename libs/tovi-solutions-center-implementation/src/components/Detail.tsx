import { XCard, XIcon, XText } from '@team_tovi/kelpa';
import styles from './Detail.module.css';

interface DetailProps {
  label: string;
  value?: string;
  skeleton?: boolean;
}

/** A fact about a ticket. */
export const Detail = ({ label, value = '', skeleton }: DetailProps) => (
  <XCard border="solid" className={styles.detail}>
    <XText fontSize={11} color="medium" skeleton={skeleton}>
      {label}
    </XText>
    <XText fontSize={11} weight="bold" skeleton={skeleton}>
      {value}
    </XText>
  </XCard>
);

interface DetailWithIconProps extends DetailProps {
  icon: string;
  /** Without it, icon and texts are centred. */
  align?: 'start';
}

export const DetailWithIcon = ({
  icon,
  align,
  label,
  value = '',
  skeleton,
}: DetailWithIconProps) => (
  <XCard border="solid" className={styles.detail}>
    <div className={styles.iconLine} data-align={align}>
      {!skeleton && <XIcon name={icon} size="s" />}
      <XText fontSize={12} color="medium" skeleton={skeleton}>
        {label}
      </XText>
      <XText fontSize={11} weight="bold" skeleton={skeleton}>
        {value}
      </XText>
    </div>
  </XCard>
);

/** Two details side by side. */
export const DetailPair = ({ children }: { children: React.ReactNode }) => (
  <div className={styles.pair}>{children}</div>
);
