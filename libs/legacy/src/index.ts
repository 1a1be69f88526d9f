import './theme';
import { dropScansOutsideFields, dropSecondTaps } from '@mobile/platform';
import { removeServiceWorker } from './libs/remove-service-worker';
import { reportUncaughtErrors } from './libs/report-crash';

// All of this runs once, before anything is drawn.
removeServiceWorker();
reportUncaughtErrors();
dropSecondTaps();
dropScansOutsideFields();

/** The whole shell, whose code is loaded aside. */
export { Lazy as default } from './Lazy';
