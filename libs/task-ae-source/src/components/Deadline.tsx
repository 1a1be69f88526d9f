import { AlertTimeLeft } from '@mobile/ondra-br-common-components';

/** What is sent later in the day may not be adjusted any more. */
export const Deadline = () => <AlertTimeLeft hourToInitShow={12} hourToExpire={17} />;
