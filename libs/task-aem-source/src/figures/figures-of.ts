import { parseNumber } from '@mobile/platform';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { soldAndBought } from './sold-and-bought';

const WEEK = 7;

/** Rounds up, but not because of a tiny error: 70 packs of 1.1 are 77.00000000000001, and that must not become 78. */
const roundUp = (value: number) => Math.ceil(Number(value.toFixed(6)));

/** How many whole purchase packs cover a minimum, and how many units these packs hold. */
function inPacks(minimum: number, pack: number) {
  const packs = roundUp(minimum / pack);
  return Number.isFinite(packs)
    ? { packs: String(packs), units: String(roundUp(packs * pack)) }
    : { packs: '0', units: '0' };
}

/**
 * The figures of a request: each minimum in packs, and the days for which it lasts ("DDE").
 *
 * @param daysOfStock the days that the product service gives; they count when the forecast gives none
 */
export function figuresOf(
  request: Partial<IMinimumStockRequest>,
  daysOfStock: string | number = '',
) {
  const forecast = parseNumber(request.forecast_value) ?? 0;
  const current = parseNumber(request.minimum_stock_current) ?? 0;
  const proposed = parseNumber(request.minimum_stock_proposed) ?? 0;
  const approved = parseNumber(request.minimum_stock_approved) ?? 0;
  const packSize = parseNumber(request.packing_qtdy) ?? 1;
  const pack = packSize > 0 ? packSize : 1;

  const known = [daysOfStock, request.dde_actual].find((days) => parseNumber(days) !== undefined);
  const daysOf = (minimum: number) => {
    const days = Math.round((minimum / forecast) * WEEK);
    return Number.isFinite(days) ? String(days) : String(known ?? '0');
  };
  const dde_actual = daysOf(current);
  const stock = parseNumber(request.stock ?? 0);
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
    /** Whether there is less in stock than is sold in a day. */
    rupture: stock !== undefined && stock < forecast / WEEK ? 'Sim' : 'Não',
    can_create: request.minimum_stock_proposed !== '',
  };
}

export type Figures = ReturnType<typeof figuresOf>;
