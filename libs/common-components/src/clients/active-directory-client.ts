import { defineClient, path, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface IDirectoryAnswer {
  /** Not read by this app: `users` is empty if nobody was found. */
  status: boolean;
  users: {
    /** The login. */
    sAMAccountName: string;
    /** One group's distinguished name, or a list of them. */
    memberOf?: string | string[];
  }[];
}

const gateway = {
  baseUrl: secrets.REACT_APP_ACTIVEDIRECTORY_API_ENDPOINT,
  auth: 'apiKey',
  apiKey: secrets.REACT_APP_DEFAULT_API_KEY,
  timeoutSeconds: 60,
} as const;
const service = defineClient({ ...gateway, via: 'bare' });
/** For `getByUserAd` and `getByEmail`, which only modules that are built elsewhere call. */
const singleLookups = defineClient({ ...gateway, via: 'native' });

/** A failed lookup throws. */
class ActiveDirectoryClient {
  /** Does nothing: modules that are built elsewhere call it. */
  async boot(): Promise<void> {}

  async getByUserAd(this: ReadPermit, login: string) {
    return (await singleLookups.get(this, path`/find_user/${login}`)).data;
  }

  async getByEmail(this: ReadPermit, email: string) {
    return (await singleLookups.get(this, path`/find_by_email/${email}`)).data;
  }

  async getAllDataByUserAdOrEmail(
    this: ReadPermit,
    loginOrEmail: string,
  ): Promise<IDirectoryAnswer> {
    return (await service.get(this, path`/find_all/${loginOrEmail}`)).data;
  }
}

export default new ActiveDirectoryClient();
