import { type IUserDetail, UserClient } from '@mobile/ondra-br-common-components';

/**
 * The signed-in user under `useProfile`'s names.
 * @param detail the session's record of the user, read in place of the one on the device
 */
export function userFields(detail: Partial<IUserDetail>) {
  const { login, name, email, cpf } = UserClient.current(detail);
  return {
    /** The directory login, by which most services know the user. */
    userAD: login ?? undefined,
    userName: name,
    userEmail: email,
    userCPF: cpf ?? undefined,
  };
}
