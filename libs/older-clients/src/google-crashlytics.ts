import { UserClient } from '@mobile/ondra-br-common-components';
import { reportError } from '@mobile/platform';

/** Reports errors that a screen of the older features has caught, with the e-mail of the sign-on. */
export default {
  /** @param domain the place where the error was caught, such as "search-nfe" */
  setLogEvent: (error: Error, domain: string): Promise<void> =>
    reportError(error, domain, UserClient.current().signOn.email),
};
