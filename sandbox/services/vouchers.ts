import { createCpf, isCpf } from '../group/document-numbers';
import { minutesBefore } from '../server/dates';
import { createRandom, type Random } from '../server/random';
import { HttpError } from '../server/responses';
import type { Service, ServiceRequest } from '../server/service';
import { perWorld, type World } from '../server/world';

/** `tax` is what 100 reais in coins are worth as such a voucher. */
const TYPES = [
  { id: 1, type: 'Impresso', tax: 100 },
  { id: 2, type: 'Carteira digital Vuvedavo', tax: 105 },
  { id: 3, type: 'Cupom na próxima compra', tax: 102 },
];

const COIN_VALUES = [5, 10, 25, 50, 100];
const OPERATORS = ['Jéssica Moreira', 'Wellington Barros', 'Tainá Ribeiro'];
const SEEDED_COUNT = 28;

const UNUSED = 0;
const USED = 1;

interface Voucher {
  id: number;
  number: string;
  store: string;
  /** The employee who made it, and not the customer, whose `cpf` it has. */
  owner_name: string;
  cpf: string;
  status: typeof UNUSED | typeof USED;
  created_at: Date;
  value: string;
  type_id: number | string;
  coins: object[];
}

/** The coins that a customer has brought, as the app sends them. */
const createCoins = (units: number[]) =>
  COIN_VALUES.map((valueInCents, i) => ({
    order: i + 1,
    valueInCents,
    valueInQuality: valueInCents === 100 ? 1 : valueInCents,
    quality: valueInCents === 100 ? 'real' : 'centavos',
    units: units[i] ?? 0,
    calculatedValue: ((units[i] ?? 0) * valueInCents) / 100,
  }));

function seedVoucher(world: World, random: Random, index: number): Voucher {
  const { id, tax } = index ? random.pick(TYPES) : { id: 1, tax: 100 };
  // The first voucher is worth 100 reais, where the app's lists of small and of large vouchers meet.
  const coins = createCoins(index ? COIN_VALUES.map(() => random.int(0, 60)) : [0, 0, 0, 0, 100]);
  const total = coins.reduce((sum, { calculatedValue }) => sum + calculatedValue, 0);
  return {
    id: SEEDED_COUNT - index,
    number: String(30_500 - index),
    store: index % 5 === 4 ? 'B034' : 'B031',
    owner_name: random.pick(OPERATORS),
    cpf: createCpf(random),
    status: random.chance(0.4) ? USED : UNUSED,
    created_at: minutesBefore(world.startedAt, index * 700 + random.int(5, 300)),
    value: ((total * tax) / 100).toFixed(2),
    type_id: id,
    coins,
  };
}

/** All vouchers, the newest first. */
const vouchers = perWorld((world) => {
  const random = createRandom('vouchers');
  return Array.from({ length: SEEDED_COUNT }, (_, index) => seedVoucher(world, random, index));
});

function createVoucher({ world, body }: ServiceRequest) {
  if (!isCpf(body.cpf) || !body.store) throw new HttpError(400, { message: 'Dados inválidos' });
  const [last] = vouchers(world);
  vouchers(world).unshift({
    id: (last?.id ?? 0) + 1,
    number: String(Number(last?.number) + 1),
    store: body.store,
    owner_name: body.ownerName,
    cpf: body.cpf,
    status: UNUSED,
    created_at: world.clock.now(),
    value: body.totalVoucherValue,
    type_id: body.voucherType,
    coins: body.coins,
  });
  return true;
}

function listVouchers({ world, query }: ServiceRequest) {
  const { store, initial, final, search = '' } = query;
  const text = search.toLowerCase();
  return vouchers(world)
    .filter((it) => !store || it.store === store)
    .filter((it) => !initial || it.created_at >= new Date(initial))
    .filter((it) => !final || it.created_at <= new Date(final))
    .filter((it) => `${it.number} ${it.cpf} ${it.owner_name}`.toLowerCase().includes(text))
    .map(({ store, ...voucher }) => voucher);
}

/** Customers change their coins for vouchers at the service desk. */
export const voucherService: Service = {
  base: '/svc/voucher',
  withToken: {
    'GET /voucher/types': () => TYPES,
    'POST /user/valid-cpf': ({ body }) => isCpf(body.cpf),
    'POST /voucher': createVoucher,
    'GET /voucher': listVouchers,
  },
};
