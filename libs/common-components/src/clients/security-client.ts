import { defineClient, type InsideAsk, listOfRecords, path } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface ISecurityStore {
  id: string;
  Nome: string;
  flag_id: number;
  flag_name: string;
  region_id: number;
  region_name: string;
  /** "HH:mm" */
  hojeInicio?: string;
  hojeFim?: string;
}

const service = defineClient({
  base: secrets.REACT_APP_SECURITY_API_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** The stores that the user may look into. */
class SecurityClient {
  /** Does nothing: modules that are built elsewhere call it. */
  async boot(): Promise<void> {}

  async findPermissions(this: InsideAsk, body: object) {
    const { status, data } = await service.ask(this, '/permission', { body });
    return status < 400 ? data : {};
  }

  async findAllStores(this: InsideAsk): Promise<ISecurityStore[]> {
    const { status, data } = await service.get(this, '/v1/stores/find/all', {
      read: listOfRecords,
    });
    return status < 400 ? data : [];
  }

  /** The stores of the user's summary scope: "all", "flag", "region" or "store". Nothing when they can't be had. */
  async findStoresCanUse(this: InsideAsk, suffix: string): Promise<ISecurityStore[] | undefined> {
    const { status, data } = await service.get(this, path`/v1/stores/find/summary/${suffix}`, {
      read: listOfRecords,
    });
    return status < 400 && Array.isArray(data) ? data.filter(Boolean) : undefined;
  }
}

export default new SecurityClient();
