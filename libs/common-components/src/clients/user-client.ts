import { AuthenticationClient, type SignOnInfo } from '@team_tovi/core';
import AuthClient, { type IUserDetail } from './auth-client';
import type { ITaskCreator } from './build-task';
import SettingsClient, { type IStoredUser } from './settings-client';

export interface ICurrentUser {
  /** The directory login, by which most services know the user. */
  login: string | null;
  /** The name that people read. */
  name: string;
  email: string;
  cpf: string | null;
  title?: string;
  /** The names by which the identity service knows the user. Some services ask for these, and either may be missing. */
  signOn: SignOnInfo;
  /** The e-mail in the app's own token. The directory finds the user's groups by it. */
  tokenEmail?: string;
}

const readToken = () => AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN', ''));

/** The signed-in user. Their record is kept among the settings, and written whenever the rights are checked. */
class UserClient {
  /**
   * Who is signed in. Screens get the same from `useProfile`, which renders them again when it changes.
   * @param detail the user's record: the kept one or, until the first check of rights has written that, the token's
   */
  current(detail: Partial<IUserDetail> = this.findDetail()): ICurrentUser {
    const signOn = AuthenticationClient.getInfo();
    return {
      login: detail.sAMAccountName || null,
      name: nameIn(detail) || signOn.unique_name || '',
      email: signOn.email || detail.email || detail.mail || '',
      cpf: detail.employeeID || null,
      title: detail.title,
      signOn,
      // Forms ask who is signed in at each letter. A manager's token is long, so it is only read when needed.
      get tokenEmail() {
        return readToken()?.payload?.email;
      },
    };
  }

  private findDetail(): Partial<IUserDetail> {
    return SettingsClient.get('USER_DETAIL') ?? AuthClient.getInfo(readToken() ?? {});
  }

  /** Always gives true, which modules that are built elsewhere wait for. */
  async setDetail(detail: Partial<IUserDetail>): Promise<true> {
    const { cn = '', name = '', sAMAccountName = '', userPrincipalName = '' } = detail;
    await SettingsClient.set('USER_DETAIL', {
      cn,
      email: detail.mail || userPrincipalName,
      sAMAccountName,
      name,
      userPrincipalName,
      department: detail.department ?? '',
      title: detail.title ?? '',
      employeeID: detail.employeeID ?? '',
    });
    return true;
  }

  /** The kept record as it is, for services that want all of it. */
  getUserDetail(): Partial<IStoredUser> {
    return SettingsClient.get('USER_DETAIL') ?? {};
  }

  /** `getUser` and `getUserName` are for modules that are built elsewhere. */
  getUser(): Partial<IStoredUser> {
    return this.getUserDetail();
  }

  /** From the kept record alone. */
  getUserAd(): string | null {
    return this.getUserDetail().sAMAccountName || null;
  }

  getUserName(): string {
    return nameIn(this.getUserDetail());
  }

  /** The user, as new tasks name the person who has raised them. Nothing without a login. */
  asCreator(): ITaskCreator | undefined {
    const { login, name, title } = this.current();
    return login ? { login, name, title } : undefined;
  }

  /** Removes the user, and has the next start show the onboarding and both terms again. */
  async userLogout(): Promise<void> {
    await SettingsClient.remove('STORE');
    await SettingsClient.remove('DEVICE_TOKEN');
    await SettingsClient.remove('USER_DETAIL');
    await SettingsClient.set('PRIVACY_TERMS', false);
    await SettingsClient.set('USE_TERMS', false);
    await SettingsClient.set('FIRST_TIME', true);
  }
}

function nameIn(detail: Partial<IUserDetail>): string {
  const { cn, name, userPrincipalName, email, sAMAccountName } = detail;
  return cn || name || userPrincipalName || email || sAMAccountName || '';
}

export default new UserClient();
