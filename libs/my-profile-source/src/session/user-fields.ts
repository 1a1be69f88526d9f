import type { IUserDetail } from '@mobile/ondra-br-common-components';
import type { SignOnInfo } from '@team_tovi/core';

/** What screens show and ask of the user. The sign-on knows the person before the first check of rights has answered. */
export function userFields(detail: Partial<IUserDetail>, signOn: SignOnInfo) {
  const { cn, name, userPrincipalName, email, mail, sAMAccountName, employeeID } = detail;
  return {
    /** The directory login, by which most services know the user. */
    userAD: sAMAccountName || undefined,
    userName:
      cn || name || userPrincipalName || email || sAMAccountName || signOn.unique_name || '',
    userEmail: signOn.email || email || mail || '',
    userCPF: employeeID || undefined,
  };
}
