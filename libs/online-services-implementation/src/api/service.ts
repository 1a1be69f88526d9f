import { createSalesCall, type SalesAddress, userListEndpoints } from '@mobile/sales-module';

/**
 * The paths of the services. Those with "br/" belong to the online sales: only apps that build on this module call
 * them.
 */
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
  ...userListEndpoints,
} as const;

/**
 * The whole address of a path. With `isMaterial` it is one of the service that looks products up, such as "sap/find",
 * and none of those above.
 */
export const Url = ({ envs, endpoint, isMaterial }: SalesAddress) =>
  `${isMaterial ? envs.apiMaterialConsult : envs.apiOnlineSales}/v${envs.version}/${endpoint}`;

/** Sends a request to one of these addresses. It raises for anything but a 2xx answer. */
export const callSales = createSalesCall(Url);
