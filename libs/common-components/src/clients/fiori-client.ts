import { defineClient, isNativePhone, path, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

const service = defineClient({
  baseUrl: secrets.REACT_APP_FIORI_API_ENDPOINT,
  auth: 'none',
  via: 'native',
  timeoutSeconds: 60,
});

const headers = {
  Host: secrets.REACT_APP_FIORI_HOST,
  Authorization: secrets.REACT_APP_FIORI_AUTHORIZATION,
  Accept: 'application/json',
  'Accept-Language': 'pt',
  Cookie: secrets.REACT_APP_FIORI_COOKIE,
  'x-csrf-token': 'Fetch',
};

/** Browsers may set neither host nor cookie. */
async function fetchData(this: ReadPermit, address: string) {
  if (!isNativePhone()) throw new Error('this api is for only mobile device');
  return (await service.get(this, address, { headers })).data;
}

/** A text between single quotes, as the service's query language writes it. */
const quoted = (text: string) => `'${text.replaceAll("'", "''")}'`;

const article = (store: string, id: string) =>
  path`/Articles(SiteID=${quoted(store)},ArticleNumber=${quoted(id)})`;

/**
 * The ERP's products, on phones only; a failed call throws. Mind the order of the arguments, and that the last two give
 * the whole answer, not its `d`. For modules that are built elsewhere: this app asks the product service.
 */
export default {
  async getProductByStoreAndSku(this: ReadPermit, id: string, store: string) {
    return (await fetchData.call(this, article(store, id))).d;
  },

  async getProductByStoreAndEan(this: ReadPermit, id: string, store: string) {
    // The service wants the bar code under this name.
    const filter = `SiteID eq ${quoted(store)} and Description eq ${quoted(id)}`;
    const options = '$inlinecount=allpages&sap-language=PT';
    return (
      await fetchData.call(this, `${path`/Articles?$skip=0&$top=5&$filter=${filter}`}&${options}`)
    ).d;
  },

  getVendasByStoreAndId(this: ReadPermit, store: string, id: string) {
    return fetchData.call(this, `${article(store, id)}/ToVenda`);
  },

  getNeighbourByStoreAndId(this: ReadPermit, store: string, id: string) {
    return fetchData.call(this, `${article(store, id)}/ToNeighbourStoreArticles`);
  },
};
