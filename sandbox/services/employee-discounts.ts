import { plusDays, storeDay } from '../server/dates';
import { roundToCents } from '../server/round-to-cents';
import type { Service } from '../server/service';
import type { World } from '../server/world';

/**
 * What the user may spend and save at each banner, which this service knows by codes of its own: Quenby, Quenby's
 * pharmacies, and Dorsavine. `SaldoLim` is what is left of the discount: for the pharmacies all of it, whatever was
 * bought there. `Perc_Desconto` is no percentage: 5 means that five reais are spent for each real of discount.
 */
const LIMITS = [
  { Bandeira: 'QY', Limite_Compras: 800, Limite_Desconto: 160, SaldoLim: 97.4, Perc_Desconto: 5 },
  { Bandeira: 'FR', Limite_Compras: 300, Limite_Desconto: 60, SaldoLim: 60, Perc_Desconto: 5 },
  { Bandeira: 'XZ', Limite_Compras: 500, Limite_Desconto: 50, SaldoLim: 41.1, Perc_Desconto: 10 },
];

const PURCHASES: [banner: string, store: number, daysAgo: number, paid: number][] = [
  ['QY', 31, 1, 84.9],
  ['QY', 31, 3, 41.27],
  ['QY', 34, 6, 112.5],
  ['QY', 31, 9, 23.98],
  ['QY', 1117, 12, 9.9],
  ['QY', 31, 15, 40.45],
  ['XZ', 90, 2, 57],
  ['XZ', 90, 8, 32],
  ['FR', 1023, 4, 18.9],
  ['FR', 1023, 20, 6.5],
];

const getSpendingPerDiscount = (banner: string) =>
  LIMITS.find(({ Bandeira }) => Bandeira === banner)?.Perc_Desconto ?? 1;

const createSales = (world: World) =>
  PURCHASES.map(([rot_Bandeira, Loja, daysAgo, ValorCompra], i) => ({
    rot_Bandeira,
    Loja,
    Pdv: 1 + (i % 6),
    Cupom: 120450 + i * 37,
    DataC: storeDay(plusDays(world.startedAt, -daysAgo)),
    ValorCompra,
    ValorDesconto: roundToCents(ValorCompra / getSpendingPerDiscount(rot_Bandeira)),
  }));

/** What the staff may save in the group's stores, and what they have bought this month. */
export const employeeDiscounts: Service = {
  base: '/svc/discount',
  withToken: {
    'GET /getByCpf/:cpf': ({ world, user, params }) =>
      params.cpf === user.cpf
        ? { discounts: LIMITS, sales: createSales(world) }
        : { discounts: [], sales: [] },
  },
};
