import { cpf, isCpf } from '../group/documents';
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

const CENTS = [5, 10, 25, 50, 100];
const OPERATORS = ['Jéssica Moreira', 'Wellington Barros', 'Tainá Ribeiro'];
/** How many vouchers there are at the start. */
const SEEDED = 28;

interface Voucher {
  id: number;
  number: string;
  store: string;
  owner_name: string;
  cpf: string;
  /** 0 while it can be used, then 1. */
  status: 0 | 1;
  created_at: Date;
  value: string;
  type_id: number | string;
  coins: object[];
}

/** The coins that a customer has brought, as the app sends them. `units` are the numbers of coins, by value. */
const count = (units: number[]) =>
  CENTS.map((valueInCents, i) => ({
    order: i + 1,
    valueInCents,
    valueInQuality: valueInCents === 100 ? 1 : valueInCents,
    quality: valueInCents === 100 ? 'real' : 'centavos',
    units: units[i] ?? 0,
    calculatedValue: ((units[i] ?? 0) * valueInCents) / 100,
  }));

function seeded(world: World, random: Random, place: number): Voucher {
  const { id, tax } = place ? random.pick(TYPES) : { id: 1, tax: 100 };
  // The first voucher is worth 100 reais, where the app's lists of small and of large vouchers meet.
  const coins = count(place ? CENTS.map(() => random.int(0, 60)) : [0, 0, 0, 0, 100]);
  const total = coins.reduce((sum, { calculatedValue }) => sum + calculatedValue, 0);
  return {
    id: SEEDED - place,
    number: String(30_500 - place),
    store: place % 5 === 4 ? 'B034' : 'B031',
    owner_name: random.pick(OPERATORS),
    cpf: cpf(random),
    status: random.chance(0.4) ? 1 : 0,
    created_at: minutesBefore(world.startedAt, place * 700 + random.int(5, 300)),
    value: ((total * tax) / 100).toFixed(2),
    type_id: id,
    coins,
  };
}

/** All vouchers, the newest first. */
const vouchers = perWorld((world) => {
  const random = createRandom('vouchers');
  return Array.from({ length: SEEDED }, (_, place) => seeded(world, random, place));
});

function issue({ world, body }: ServiceRequest) {
  if (!isCpf(body.cpf) || !body.store) throw new HttpError(400, { message: 'Dados inválidos' });
  const [last] = vouchers(world);
  vouchers(world).unshift({
    id: (last?.id ?? 0) + 1,
    number: String(Number(last?.number) + 1),
    store: body.store,
    owner_name: body.ownerName,
    cpf: body.cpf,
    status: 0,
    created_at: world.clock.now(),
    value: body.totalVoucherValue,
    type_id: body.voucherType,
    coins: body.coins,
  });
  return true;
}

function list({ world, query }: ServiceRequest) {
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
  bearer: {
    'GET /voucher/types': () => TYPES,
    'POST /user/valid-cpf': ({ body }) => isCpf(body.cpf),
    'POST /voucher': issue,
    'GET /voucher': list,
  },
};
