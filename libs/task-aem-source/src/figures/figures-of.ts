import { readNumber } from '@mobile/platform';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { soldAndBought } from './sold-and-bought';

const WEEK = 7;

/** Sums of decimals are a little off: 70 packs of 1.1 are 77, not 78. */
const roundUp = (value: number) => Math.ceil(Number(value.toFixed(6)));

/** Whole purchase packs that cover a minimum, and what is in them. */
function inPacks(minimum: number, pack: number) {
  const packs = roundUp(minimum / pack);
  return Number.isFinite(packs)
    ? { packs: String(packs), units: String(roundUp(packs * pack)) }
    : { packs: '0', units: '0' };
}

/**
 * What a minimum comes to.
 * @param daysOfStock for how long the stock lasts by the product service, which stands where nothing can be worked out
 */
export function figuresOf(
  request: Partial<IMinimumStockRequest>,
  daysOfStock: string | number = '',
) {
  const forecast = readNumber(request.forecast_value) ?? 0;
  const current = readNumber(request.minimum_stock_current) ?? 0;
  const proposed = readNumber(request.minimum_stock_proposed) ?? 0;
  const approved = readNumber(request.minimum_stock_approved) ?? 0;
  const packSize = readNumber(request.packing_qtdy) ?? 1;
  const pack = packSize > 0 ? packSize : 1;

  const known = [daysOfStock, request.dde_actual].find((days) => readNumber(days) !== undefined);
  const daysOf = (minimum: number) => {
    const days = Math.round((minimum / forecast) * WEEK);
    return Number.isFinite(days) ? String(days) : String(known ?? '0');
  };
  const dde_actual = daysOf(current);
  const forProposed = inPacks(proposed, pack);
  const forApproved = inPacks(approved, pack);
  return {
    minimum_stock_actual: soldAndBought(current, current / pack, request),
    dde_actual,
    dde_proposed: proposed ? daysOf(proposed) : dde_actual,
    dde_approved: approved ? daysOf(approved) : dde_actual,
    minimum_stock_proposed_puchase: forProposed.packs,
    minimum_stock_proposed: forProposed.units,
    minimum_stock_approved_puchase: forApproved.packs,
    minimum_stock_approved: forApproved.units,
    /** Less in stock than is sold in a day. */
    rupture: (readNumber(request.stock ?? 0) ?? Number.NaN) < forecast / WEEK ? 'Sim' : 'Não',
    can_create: request.minimum_stock_proposed !== '',
  };
}

export type Figures = ReturnType<typeof figuresOf>;
