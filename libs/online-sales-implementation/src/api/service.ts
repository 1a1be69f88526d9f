import { sendRequest } from '@mobile/platform';
import { headerParam, listEndpoints, type SalesEnv } from '@mobile/sales-module';

export const Endpoints = {
  flag: 'br/daily/flag',
  regional: 'br/daily/region',
  store: 'br/daily/store',
  sector: 'br/daily/sectorStore',
  sectorByFlag: 'br/daily/sectorFlag',
  sectorByRegional: 'br/daily/sectorRegion',
  sectionByFlag: 'br/daily/sectionFlag',
  sectionByRegional: 'br/daily/sectionRegion',
  sectionByStore: 'br/daily/sectionStore',
  productByFlag: 'br/daily/materialFlag',
  productByRegional: 'br/daily/materialRegion',
  product: 'br/daily/materialStore',
  ...listEndpoints,
} as const;

interface Address {
  envs: SalesEnv;
  endpoint: string;
  isMaterial?: boolean;
}

export const Url = ({ envs, endpoint, isMaterial }: Address) =>
  `${isMaterial ? envs.apiMaterialConsult : envs.apiOnlineSales}/v1/${endpoint}`;

/** Raises for anything but a 2xx answer. */
export const callSales = (address: Address, body?: unknown) =>
  sendRequest({
    method: body === undefined ? 'get' : 'post',
    url: Url(address),
    body,
    ...headerParam(address.envs.getToken),
  });
