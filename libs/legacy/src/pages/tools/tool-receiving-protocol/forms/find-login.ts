import { ActiveDirectoryClient } from '@mobile/ondra-br-common-components';
import { AuthenticationClient } from '@team_tovi/core';

/** The user's login in the directory, which is asked each time. Raises when it doesn't know the user. */
export async function findLogin(): Promise<string> {
  const { email, unique_name } = AuthenticationClient.getInfo();
  for (const name of [email, unique_name]) {
    if (!name) continue;
    const { users } = await ActiveDirectoryClient.getAllDataByUserAdOrEmail(name);
    if (!users[0]) throw new Error('The directory does not know the user');
    if (users[0].sAMAccountName) return users[0].sAMAccountName;
  }
  return '';
}
