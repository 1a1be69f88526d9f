import { AlertTimeLeft } from '@mobile/ondra-br-common-components';

/** Tells from noon on how long adjustments are taken today. What is sent after 17:00 may not be adjusted any more. */
export const Deadline = () => <AlertTimeLeft hourToInitShow={12} hourToExpire={17} />;
