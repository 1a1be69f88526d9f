import { GoogleCrashlytics } from '@mobile/ondra-br-common-components';

/** Sends an error to the crash reports, under the name that this app has at the group's services. */
export function reportCrash(error: Error): void {
  void GoogleCrashlytics.setLogEvent(error, 'zaduvorivu');
}

export function reportUncaughtErrors(): void {
  window.addEventListener('error', ({ error }) => reportCrash(error));
}
