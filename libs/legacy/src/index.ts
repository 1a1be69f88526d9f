import './theme';
import { dropSecondTaps, dropStrayScans } from '@mobile/platform';
import { removeServiceWorker } from './libs/remove-service-worker';
import { reportUncaughtErrors } from './libs/report-crash';

// All of this runs once, before anything is drawn.
removeServiceWorker();
reportUncaughtErrors();
dropSecondTaps();
dropStrayScans();

export { Lazy as default } from './Lazy';
