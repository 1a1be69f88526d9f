import { AlertTimeLeft } from '@mobile/ondra-br-common-components';

/** Tells from noon on how long stock adjustments are taken today. What is sent after 17:00 may not be adjusted. */
export const TodaysAdjustmentDeadline = () => (
  <AlertTimeLeft hourToInitShow={12} hourToExpire={17} />
);
