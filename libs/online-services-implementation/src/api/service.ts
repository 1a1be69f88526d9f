import { sendRequest } from '@mobile/platform';
import { headerParam, listEndpoints, type SalesEnv } from '@mobile/sales-module';

export const Endpoints = {
  flag: 'br/daily/flag',
  regional: 'br/daily/region',
  store: 'daily/store',
  sector: 'br/daily/sectorStore',
  productByFlag: 'br/daily/materialFlag',
  productByRegional: 'br/daily/materialRegion',
  product: 'daily/material',
  sectorByFlag: 'br/daily/sectorFlag',
  sectionByFlag: 'br/daily/sectionFlag',
  sectorByRegional: 'br/daily/sectorRegion',
  ...listEndpoints,
} as const;

interface Address {
  envs: SalesEnv;
  endpoint: string;
  isMaterial?: boolean;
}

export const Url = ({ envs, endpoint, isMaterial }: Address) =>
  `${isMaterial ? envs.apiMaterialConsult : envs.apiOnlineSales}/v${envs.version}/${endpoint}`;

/** Raises for anything but a 2xx answer. */
export const callSales = (address: Address, body?: unknown) =>
  sendRequest({
    method: body === undefined ? 'get' : 'post',
    url: Url(address),
    body,
    ...headerParam(address.envs.getToken),
  });
