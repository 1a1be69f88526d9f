import { defineClient, listOfRecords, path, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface ISecurityStore {
  id: string;
  Nome: string;
  flag_id: number;
  flag_name: string;
  region_id: number;
  region_name: string;
  /** Today's opening and closing hours, "HH:mm". */
  hojeInicio?: string;
  hojeFim?: string;
}

const service = defineClient({
  baseUrl: secrets.REACT_APP_SECURITY_API_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** Knows the stores, and which of them the user may look into. */
class SecurityClient {
  /** Does nothing: modules that are built elsewhere call it. */
  async boot(): Promise<void> {}

  /** For modules that are built elsewhere. */
  async findPermissions(this: ReadPermit, body: object) {
    const { status, data } = await service.postQuery(this, '/permission', { body });
    return status < 400 ? data : {};
  }

  /** All stores of the group; none after a failure. */
  async findAllStores(this: ReadPermit): Promise<ISecurityStore[]> {
    const { status, data } = await service.get(this, '/v1/stores/find/all', {
      parse: listOfRecords,
    });
    return status < 400 ? data : [];
  }

  /**
   * The stores in the user's summary of tasks. Nothing when they can't be had.
   * @param scope how many they are: "all", "flag", "region" or "store"
   */
  async findStoresCanUse(this: ReadPermit, scope: string): Promise<ISecurityStore[] | undefined> {
    const { status, data } = await service.get(this, path`/v1/stores/find/summary/${scope}`, {
      parse: listOfRecords,
    });
    return status < 400 && Array.isArray(data) ? data.filter(Boolean) : undefined;
  }
}

export default new SecurityClient();
