export interface Notice {
  text: string;
  /** With a button that closes it; none by default. */
  closable?: boolean;
  /** In seconds; 5 by default. */
  duration?: number;
  placement?: 'bottom' | 'top';
  /** The real kit has it. Here nothing shows it. */
  actionText?: string;
  onClose?(): void;
}

export type NoticeType = 'error' | 'success' | 'warning' | 'info' | 'loading';

export interface VisibleNotice extends Notice {
  id: number;
  type: NoticeType;
}

const MAX_NOTICES = 3;

/** Oldest first. A loading notice makes room for any other. A notice that says the same as the new one is renewed. */
export function addNotice(standing: VisibleNotice[], notice: VisibleNotice): VisibleNotice[] {
  const isSame = ({ type, text }: VisibleNotice) => type === notice.type && text === notice.text;
  const remaining = standing.filter((other) => other.type !== 'loading' || isSame(other));
  if (remaining.some(isSame)) {
    return remaining.map((other) => (isSame(other) ? { ...notice, id: other.id } : other));
  }
  return [...remaining, notice].slice(-MAX_NOTICES);
}
