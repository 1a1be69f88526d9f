import './theme';
import { removeServiceWorker } from './libs/remove-service-worker';
import { reportUncaughtErrors } from './libs/report-crash';

removeServiceWorker();
reportUncaughtErrors();

export { Lazy as default } from './Lazy';
