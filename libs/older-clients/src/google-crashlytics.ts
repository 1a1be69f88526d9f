import { reportError } from '@mobile/platform';
import { AuthenticationClient } from '@team_tovi/core';

/** Errors that a screen has caught, under the user's sign-on address. */
export default {
  setLogEvent: (error: Error, domain: string): Promise<void> =>
    reportError(error, domain, AuthenticationClient.getInfo().email),
};
