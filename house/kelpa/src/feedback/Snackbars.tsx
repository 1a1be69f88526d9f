import { useEffect, useLayoutEffect } from 'react';
import { XIcon } from '../icon';
import type { NoticeType, VisibleNotice } from './notices';
import styles from './Snackbars.module.css';

const ICONS: Record<NoticeType, string> = {
  error: 'alert-circle-filled',
  success: 'check-circle-filled',
  warning: 'alert-bold-filled',
  info: 'info-bold-filled',
  loading: 'loading-outline',
};
const DEFAULT_SECONDS = 5;

interface SnackbarsProps {
  notices: VisibleNotice[];
  onClose(id: number): void;
  /** Called when the notices are in the page and can be measured, but before they are painted. */
  onDrawn(): void;
}

export function Snackbars({ notices, onClose, onDrawn }: SnackbarsProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the room that the notices take changes with each of them
  useLayoutEffect(onDrawn, [notices]);
  return (['top', 'bottom'] as const).map((placement) => (
    <div key={placement} className={styles.stack} data-placement={placement}>
      {notices
        .filter((notice) => (notice.placement ?? 'bottom') === placement)
        .map((notice) => (
          <Snackbar key={notice.id} notice={notice} onClose={onClose} />
        ))}
    </div>
  ));
}

function Snackbar({ notice, onClose }: { notice: VisibleNotice; onClose(id: number): void }) {
  const { type, text, closable } = notice;
  useEffect(() => {
    const timer = setTimeout(() => onClose(notice.id), (notice.duration || DEFAULT_SECONDS) * 1000);
    return () => clearTimeout(timer);
  }, [notice, onClose]);
  return (
    <div
      className={styles.notice}
      role={type === 'error' || type === 'warning' ? 'alert' : 'status'}
      data-type={type}
    >
      <XIcon name={ICONS[type]} size="s" className={styles.icon} />
      <span className={styles.text}>{text}</span>
      {closable && (
        <button
          type="button"
          className={styles.close}
          aria-label="Dispensar"
          onClick={() => onClose(notice.id)}
        >
          <XIcon name="x-outline" size="s" />
        </button>
      )}
    </div>
  );
}
