import { XText } from '@team_tovi/kelpa';
import { EConnType } from '../session/connection-quality';
import type { SessionState } from '../session/session-state';
import styles from './ConnectionBanners.module.css';

type Connection = Pick<SessionState, 'isConnected' | 'showConnected' | 'connDetail'>;

interface Strip {
  text: string;
  background: string;
  color: 'light' | 'darkest';
}

const RECONNECTED: Strip = {
  text: 'Conexão reestabelecida',
  background: 'var(--global-success-green-50)',
  color: 'light',
};
const OFFLINE: Strip = {
  text: 'Você não está conectado a internet',
  background: 'var(--global-error-red-50)',
  color: 'light',
};
const QUALITY: Record<EConnType, Strip | undefined> = {
  [EConnType.GOOD]: undefined,
  // The name means a weak connection.
  [EConnType.WEEK]: {
    text: 'Você está utilizando uma conexão fraca',
    background: 'var(--global-alert-yellow-50)',
    color: 'darkest',
  },
  [EConnType.POOR]: {
    text: 'Conexão instável!',
    background: 'var(--global-warning-orange-50)',
    color: 'darkest',
  },
};

function connectionStrips(connection: Connection): Strip[] {
  const { isConnected, showConnected: isJustBack, connDetail: quality } = connection;
  if (isConnected === undefined) return [];
  if (!isConnected) return [OFFLINE];
  return [isJustBack ? RECONNECTED : undefined, QUALITY[quality]].filter(
    (strip) => strip !== undefined,
  );
}

/** Strips above every page that tell of a bad connection, or of one that is back. */
export function ConnectionBanners(connection: Connection) {
  const strips = connectionStrips(connection);
  // The style sheet keeps room for `data-count` strips.
  return (
    <div className={styles.strips} data-count={strips.length} role="status">
      {strips.map(({ text, background, color }) => (
        <div key={text} className={styles.strip} style={{ background }}>
          <XText fontSize={12} weight="bold" color={color}>
            {text}
          </XText>
        </div>
      ))}
    </div>
  );
}
