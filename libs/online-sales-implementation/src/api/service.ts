import { createSalesCall, type SalesAddress, userListEndpoints } from '@mobile/sales-module';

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
 * With `isMaterial` the path is one of the service that looks products up, such as "sap/find". This module always asks
 * for version 1, whatever `envs.version` is.
 */
export const Url = ({ envs, endpoint, isMaterial }: SalesAddress) =>
  `${isMaterial ? envs.apiMaterialConsult : envs.apiOnlineSales}/v1/${endpoint}`;

export const callSales = createSalesCall(Url);
