import { createSalesCall, type SalesAddress, userListEndpoints } from '@mobile/sales-module';

/** The paths of the sales service. */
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
  ...userListEndpoints,
} as const;

/**
 * The whole address of a path. With `isMaterial` it is one of the service that looks products up, such as "sap/find",
 * and none of those above. This module always asks for version 1, whatever `envs.version` is.
 */
export const Url = ({ envs, endpoint, isMaterial }: SalesAddress) =>
  `${isMaterial ? envs.apiMaterialConsult : envs.apiOnlineSales}/v1/${endpoint}`;

/** Sends a request to one of these addresses. It raises for anything but a 2xx answer. */
export const callSales = createSalesCall(Url);
