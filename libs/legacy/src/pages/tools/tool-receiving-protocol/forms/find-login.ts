import { askOnce, within } from '@mobile/feature-kit';
import { ActiveDirectoryClient, UserClient } from '@mobile/ondra-br-common-components';

/** Seconds for the directory, whose answer a truck at the gate waits for. */
const PATIENCE = 5;

/** The user's login in the directory, which is asked where the device doesn't know it. Raises when nobody does. */
export async function findLogin(): Promise<string> {
  const { login, signOn } = UserClient.current();
  if (login) return login;
  for (const name of [signOn.email, signOn.unique_name]) {
    if (!name) continue;
    const { users } = await within(
      PATIENCE,
      askOnce({ because: 'Each protocol asks for it' }, (from) =>
        from(ActiveDirectoryClient).getAllDataByUserAdOrEmail(name),
      ),
    );
    if (!users[0]) throw new Error('The directory does not know the user');
    if (users[0].sAMAccountName) return users[0].sAMAccountName;
  }
  return '';
}
