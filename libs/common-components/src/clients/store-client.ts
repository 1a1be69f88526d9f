import {
  type Client,
  defineClient,
  type HttpAnswer,
  type HttpError,
  isRecord,
  listOfRecords,
  path,
  type ReadPermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { ISelectedStore, IStore } from '../models';

const clientFor = (baseUrl: string): Client<HttpAnswer> =>
  defineClient({ baseUrl, auth: 'bearer', via: 'bare', timeoutSeconds: 60 });

const service = clientFor(secrets.REACT_APP_STORE_API_ENDPOINT);
const securityService = clientFor(secrets.REACT_APP_SECURITY_API_ENDPOINT);

/** Only answers need this header. It stays for a service that may look for it. */
const headers = { 'Access-Control-Allow-Origin': '*' };

/** Null when the service answers with nothing at all. */
const parseStores = (body: unknown) =>
  body ? listOfRecords(body)?.filter(({ Loja }) => isRecord(Loja)) : null;

const parseStore = (body: unknown) => (isRecord(body) ? body : undefined);

/**
 * Unless an operation says otherwise, a failed request throws. All but `getStoreByID` and `getByAplicativoId` are for
 * modules that are built elsewhere.
 */
class StoreClient {
  /** Does nothing. */
  async boot(): Promise<void> {}

  /** Whether the login is responsible for stores as a director, as a regional manager or as their manager. */
  async getByDefaultStore(this: ReadPermit, login: string) {
    if (!login) return { directorStores: false, regionalStores: false, managerStores: false };
    return (await service.get(this, path`/find/userStore/check/${login}`, { headers })).data;
  }

  /** An empty record when the store can't be read. */
  async getStoreByID(this: ReadPermit, id: string): Promise<Partial<IStore>> {
    try {
      return (await service.get(this, path`/find/store/${id}`, { headers, parse: parseStore }))
        .data;
    } catch (error) {
      console.error('StoreClientError when getStoresByID: ', (error as Error).message);
      return {};
    }
  }

  /** An empty record when the stores can't be read. */
  async getStoresByTypeAndAd(this: ReadPermit, login: string, type: string) {
    if (!login) return {};
    try {
      return (await service.get(this, path`/find/userStore/${type}/${login}`, { headers })).data;
    } catch (error) {
      console.error('Error when getStoresByTypeAndAd ', (error as Error).message);
      return {};
    }
  }

  /** The stores of a banner, whose CRM id is `idCRM` in `flagsMap`. */
  async getByAplicativoId(this: ReadPermit, bannerCrmId: string): Promise<ISelectedStore[] | null> {
    const query = { ids: bannerCrmId, onlyOndra: true };
    return (await service.get(this, '/find/flagIdCrm', { headers, query, parse: parseStores }))
      .data;
  }

  async getByAplicativoIdGrouped(this: ReadPermit, bannerCrmId: string) {
    const query = { grouped: true, ids: bannerCrmId };
    return (await service.get(this, '/find/flagIdCrm', { headers, query })).data;
  }

  async getStoreByRegions(this: ReadPermit, regions?: string) {
    try {
      return (await securityService.get(this, '/v1/stores', { headers, query: { regions } })).data;
    } catch (error) {
      const { message, response } = error as HttpError;
      console.error(message, response?.data);
      return 'error';
    }
  }
}

export default new StoreClient();
