import { parseNumber } from '@mobile/platform';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { formatInBothUnits } from './format-in-both-units';

const DAYS_PER_WEEK = 7;

/** Rounds up, but not because of a tiny error: 70 packs of 1.1 are 77.00000000000001, and not 78. */
const roundUp = (value: number) => Math.ceil(Number(value.toFixed(6)));

/** How many whole purchase packs cover a minimum, and how many units these packs hold, rounded up, too. */
function roundUpToPacks(minimum: number, pack: number) {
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
export function calculateFigures(
  request: Partial<IMinimumStockRequest>,
  daysOfStock: string | number = '',
) {
  const forecast = parseNumber(request.forecast_value) ?? 0;
  const current = parseNumber(request.minimum_stock_current) ?? 0;
  const proposed = parseNumber(request.minimum_stock_proposed) ?? 0;
  const approved = parseNumber(request.minimum_stock_approved) ?? 0;
  const packSize = parseNumber(request.packing_qtdy) ?? 1;
  const pack = packSize > 0 ? packSize : 1;

  const knownDays = [daysOfStock, request.dde_actual].find(
    (days) => parseNumber(days) !== undefined,
  );
  const getDays = (minimum: number) => {
    const days = Math.round((minimum / forecast) * DAYS_PER_WEEK);
    return Number.isFinite(days) ? String(days) : String(knownDays ?? '0');
  };
  const dde_actual = getDays(current);
  // A request that tells no stock counts as sold out, as it does in the list. The form's `NaN` is an unknown stock.
  const stock = parseNumber(request.stock ?? 0);
  const forProposed = roundUpToPacks(proposed, pack);
  const forApproved = roundUpToPacks(approved, pack);
  return {
    // "actual" means current.
    minimum_stock_actual: formatInBothUnits(
      { inSaleUnits: current, inPurchaseUnits: current / pack },
      request,
    ),
    dde_actual,
    // Without a proposed or approved minimum, and for 0, these are the days of the current one.
    dde_proposed: proposed ? getDays(proposed) : dde_actual,
    dde_approved: approved ? getDays(approved) : dde_actual,
    // Whole packs: their number (`_puchase`), and the sale units in them.
    minimum_stock_proposed_puchase: forProposed.packs,
    minimum_stock_proposed: forProposed.units,
    minimum_stock_approved_puchase: forApproved.packs,
    minimum_stock_approved: forApproved.units,
    /** Whether there is less in stock than is sold in a day. */
    rupture: stock !== undefined && stock < forecast / DAYS_PER_WEEK ? 'Sim' : 'Não',
    /** A new minimum has been typed: the form begins with "". 0 is a minimum, too. */
    can_create: request.minimum_stock_proposed !== '',
  };
}

export type Figures = ReturnType<typeof calculateFigures>;
