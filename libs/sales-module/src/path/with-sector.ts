import type { SalesInfo } from '../records';
import { numberIn, type PathIds } from './read-path';

/** Rows by sector don't name their sector: it is the address's. */
export const withSector = (row: SalesInfo, ids: PathIds): SalesInfo => ({
  ...row,
  _sectorId: row._sectorId ?? numberIn(ids.sector),
});
