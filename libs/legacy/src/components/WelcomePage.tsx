import { XBody, XBox, XFooter, XImage, XPage, XText, XVSpace } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import picture from '../assets/welcome.svg';
import background from '../assets/welcome-background.svg';
import styles from './WelcomePage.module.css';

interface Props {
  /** The small line above the large `subtitle`. */
  title: string;
  subtitle: string;
  /** The buttons. */
  children: ReactNode;
}

/** The page with the welcome picture, for the first start and the sign-in. */
export function WelcomePage({ title, subtitle, children }: Props) {
  return (
    <XPage background={background}>
      <XBody isFull>
        <XBox orientation="vertical" gap="s" className={styles.content}>
          <XImage src={picture} fullWidth className={styles.picture} />
          <XText fontSize={8}>{title}</XText>
          <XText fontSize={4} weight="bold">
            {subtitle}
          </XText>
          <XVSpace size="s" />
        </XBox>
      </XBody>
      <XFooter background="transparent">{children}</XFooter>
    </XPage>
  );
}
