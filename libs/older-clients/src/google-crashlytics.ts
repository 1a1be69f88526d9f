import { UserClient } from '@mobile/ondra-br-common-components';
import { reportError } from '@mobile/platform';

/** Reports errors that a screen of the older features has caught, with the e-mail of the sign-on. */
export default {
  setLogEvent: (error: Error, domain: string): Promise<void> =>
    reportError(error, domain, UserClient.current().signOn.email),
};
