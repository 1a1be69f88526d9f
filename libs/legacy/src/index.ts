import './theme';
import { dropSecondTaps } from '@mobile/platform';
import { removeServiceWorker } from './libs/remove-service-worker';
import { reportUncaughtErrors } from './libs/report-crash';

removeServiceWorker();
reportUncaughtErrors();
dropSecondTaps();

export { Lazy as default } from './Lazy';
