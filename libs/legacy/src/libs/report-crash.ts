import { GoogleCrashlytics } from '@mobile/ondra-br-common-components';

export function reportCrash(error: Error): void {
  void GoogleCrashlytics.setLogEvent(error, 'zaduvorivu');
}

export function reportUncaughtErrors(): void {
  window.addEventListener('error', ({ error }) => reportCrash(error));
}
