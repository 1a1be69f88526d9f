import { createSalesCall, type SalesAddress, userListEndpoints } from '@mobile/sales-module';

/** The paths with "br/" are those of the online sales: only other apps call them. */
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

/** With `isMaterial` the path is one of the service that looks products up, such as "sap/find". */
export const Url = ({ envs, endpoint, isMaterial }: SalesAddress) =>
  `${isMaterial ? envs.apiMaterialConsult : envs.apiOnlineSales}/v${envs.version}/${endpoint}`;

export const callSales = createSalesCall(Url);
