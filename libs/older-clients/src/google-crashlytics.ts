import { UserClient } from '@mobile/ondra-br-common-components';
import { reportError } from '@mobile/platform';

/** Errors that a screen has caught, under the user's sign-on address. */
export default {
  setLogEvent: (error: Error, domain: string): Promise<void> =>
    reportError(error, domain, UserClient.current().signOn.email),
};
