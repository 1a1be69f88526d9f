import './theme';
import { dropSecondTaps } from '@mobile/platform';
import { removeEarlierServiceWorker } from './libs/remove-service-worker';
import { reportUncaughtErrors } from './libs/report-crash';

// All of this runs once, before anything is drawn.
removeEarlierServiceWorker();
reportUncaughtErrors();
dropSecondTaps();

export { Lazy as default } from './Lazy'; // the whole app
