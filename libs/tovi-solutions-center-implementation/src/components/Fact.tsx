import { XCard, XIcon, XText } from '@team_tovi/kelpa';
import styles from './Fact.module.css';

interface FactProps {
  label: string;
  value?: string;
  skeleton?: boolean;
}

/** One thing that is known of a ticket. */
export const Fact = ({ label, value = '', skeleton }: FactProps) => (
  <XCard border="solid" className={styles.fact}>
    <XText fontSize={11} color="medium" skeleton={skeleton}>
      {label}
    </XText>
    <XText fontSize={11} weight="bold" skeleton={skeleton}>
      {value}
    </XText>
  </XCard>
);

interface MarkedFactProps extends FactProps {
  icon: string;
  align?: 'start';
}

/** A fact in one line, with an icon. */
export const MarkedFact = ({ icon, align, label, value = '', skeleton }: MarkedFactProps) => (
  <XCard border="solid" className={styles.fact}>
    <div className={styles.beside} data-align={align}>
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

/** Two facts side by side. */
export const Facts = ({ children }: { children: React.ReactNode }) => (
  <div className={styles.pair}>{children}</div>
);
