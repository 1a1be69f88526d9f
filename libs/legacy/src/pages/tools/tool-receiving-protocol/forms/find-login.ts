import { fetchOnce, withTimeout } from '@mobile/feature-kit';
import { ActiveDirectoryClient, UserClient } from '@mobile/ondra-br-common-components';

/** It is short, since a truck is waiting. */
const TIMEOUT_SECONDS = 5;

/**
 * If the device doesn't know the login, the directory looks the user up by e-mail. The name of the sign-on is tried
 * only if there is no e-mail, or if the entry of that e-mail has no login. Raises when the directory doesn't answer or
 * doesn't know the user. Gives an empty text if no entry has a login.
 */
export async function findLogin(): Promise<string> {
  const { login, signOn } = UserClient.current();
  if (login) return login;
  for (const name of [signOn.email, signOn.unique_name]) {
    if (!name) continue;
    const { users } = await withTimeout(
      TIMEOUT_SECONDS,
      fetchOnce({ because: 'Each protocol asks for the login anew' }, (readFrom) =>
        readFrom(ActiveDirectoryClient).getAllDataByUserAdOrEmail(name),
      ),
    );
    if (!users[0]) throw new Error('The directory does not know the user');
    if (users[0].sAMAccountName) return users[0].sAMAccountName;
  }
  return '';
}
