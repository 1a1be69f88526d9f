import type { IUserDetail } from './auth-client';
import type { ITaskCreator } from './build-task';
import SettingsClient, { type IStoredUser } from './settings-client';

/** The signed-in user's record, kept among the settings. */
class UserClient {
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

  getUserDetail(): Partial<IStoredUser> {
    return SettingsClient.get('USER_DETAIL') ?? {};
  }

  getUser(): Partial<IStoredUser> {
    return this.getUserDetail();
  }

  getUserAd(): string | null {
    return this.getUserDetail().sAMAccountName || null;
  }

  getUserName(): string {
    const { cn, name, userPrincipalName, email, sAMAccountName } = this.getUserDetail();
    return cn || name || userPrincipalName || email || sAMAccountName || '';
  }

  /** As the tasks that they raise name them. Nobody without a login raises any. */
  asCreator(): ITaskCreator | undefined {
    const login = this.getUserAd();
    return login ? { login, name: this.getUserName(), title: this.getUser().title } : undefined;
  }

  /** The next start shows onboarding and both terms again. */
  async userLogout(): Promise<void> {
    await SettingsClient.remove('STORE');
    await SettingsClient.remove('DEVICE_TOKEN');
    await SettingsClient.remove('USER_DETAIL');
    await SettingsClient.set('PRIVACY_TERMS', false);
    await SettingsClient.set('USE_TERMS', false);
    await SettingsClient.set('FIRST_TIME', true);
  }
}

export default new UserClient();
