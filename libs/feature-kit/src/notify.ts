import { Api } from '@team_tovi/kelpa';

type NoticeType = 'error' | 'success' | 'warning' | 'info' | 'loading';

export interface NoticeOptions {
  closable?: boolean;
  /** Seconds. */
  duration?: number;
  placement?: 'bottom' | 'top';
}

export function notify(type: NoticeType, text: string, options: NoticeOptions = {}): void {
  Api.snackbar.open({ closable: true, ...options, type, text });
}
