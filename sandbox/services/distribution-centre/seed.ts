import { isDistributionCentre, type Store, stores } from '../../group/stores';
import { erpDay, plusDays, storeDay } from '../../server/dates';
import { createRandom, type Random } from '../../server/random';
import { perWorld, type World } from '../../server/world';

const SUPPLIERS = [
  'DISTRIBUIDORA DE ALIMENTOS LTDA',
  'LATICINIOS SERRA AZUL',
  'BEBIDAS DO AGRESTE S/A',
  'MOINHO CAMPO VERDE',
  'HIGIENE TOTAL COMERCIO',
  'FRIOS BORBOREMA',
];
const DEPOSITS = ['SECOS 01', 'SECOS 02', 'FRIOS 01'];
const RETURN_REASONS = ['Divergência no pedido', 'Validade curta', 'Carga avariada'];

const formatDay = (time: Date) => storeDay(time).split('-').reverse().join('/');
const randomAmount = (random: Random, from: number, to: number) =>
  (from + random.next() * (to - from)).toFixed(2);

/** In the centre's own region or in one beside it. */
const findSuppliedStores = (world: World, centre: Store) =>
  [...stores(world).values()]
    .filter((store) => !isDistributionCentre(store))
    .filter(({ region_id }) => Math.abs(region_id - centre.region_id) <= 1)
    .slice(0, 40);

/** How the tax office has answered an invoice. */
const INVOICE_STATUS = { waiting: '', authorized: '1', refused: '2', rejected: '3' };
const { waiting, authorized, refused, rejected } = INVOICE_STATUS;
const INVOICE_STATUSES = [waiting, waiting, authorized, authorized, authorized, refused, rejected];

/** Invoices of goods that are on their way from a centre to a store. */
function invoices(world: World, centre: Store) {
  const random = createRandom(`invoices ${centre.id}`);
  const suppliedStores = findSuppliedStores(world, centre);
  return Array.from({ length: 60 }, (_, i) => {
    const store = random.pick(suppliedStores);
    return {
      nf_number: String(88_400 + i * 3),
      nf_value: randomAmount(random, 300, 48_000),
      nf_status: random.pick(INVOICE_STATUSES),
      nf_created_at: formatDay(plusDays(world.startedAt, -random.int(0, 5))),
      region_store_destin: store.region_description,
      store_destin: `${store.id} ${store.Nome}`.toUpperCase(),
      code: String(6_100_200 + i),
      sap_control_number: String(51_000_000 + i),
    };
  });
}

/** How many places of each kind a centre has, and how many of them are free. */
function occupancy(centre: Store) {
  const random = createRandom(`places ${centre.id}`);
  const kinds = ['Porta-pallet', 'Blocado', 'Picking', 'Mezanino', 'Drive-in', 'Pulmão'];
  return Array.from({ length: 9 }, (_, i) => {
    const all = random.int(200, 2400);
    const free = random.int(5, Math.round(all / 3));
    const unblocked = all - random.int(0, Math.round(all / 10));
    const getPercent = (empty: number, places: number) => ((1 - empty / places) * 100).toFixed(1);
    return {
      // Dry (`S`) or cold.
      type: i < 6 ? 'S' : 'F',
      deposit_type: String(100 + i * 10),
      deposit_type_desc: kinds[i % kinds.length],
      total_position_by_type: all,
      total_position_empty_by_type: free,
      total_position_unblocked_by_type: String(unblocked),
      total_position_empty_unblocked_by_type: String(free),
      percent_position_by_type: getPercent(free, all),
      percent_position_unblocked_by_type: getPercent(free, unblocked),
    };
  });
}

/** To store goods (`A`), to restock a place (`R`) or to take goods out (`E`). The service calls such a task an OT. */
function warehouseTasks(world: World, centre: Store) {
  const random = createRandom(`tasks ${centre.id}`);
  return Array.from({ length: 200 }, (_, i) => ({
    store: centre.id,
    type_operation: random.pick(['A', 'A', 'R', 'E', 'E', 'E']),
    created_at_ot: formatDay(plusDays(world.startedAt, -Math.floor(i / 34))),
    ot_numer: String(4_300_100 + i),
    type_origin: '902',
    type_origin_desc: 'Área de recebimento',
    type_deposit_destin: String(100 + random.int(0, 8) * 10),
    type_deposit_destin_desc: 'Porta-pallet',
  }));
}

/**
 * How the appointment of a truck stands. With the "no show" codes no truck has come: the appointment was cancelled, it
 * should have been changed and was not, or nobody knows why.
 */
export const SCHEDULE_CODES = {
  returned: '000',
  open: '001',
  inYard: '002',
  atDock: '003',
  atDocumentReception: '004',
  atTreasury: '005',
  released: '006',
  received: '007',
  eliminated: '099',
  noShow: '100',
  creationWithdrawn: '101',
  noShowCancelled: '102',
  noShowUnchanged: '103',
};
const { returned, open, inYard, atDock, atDocumentReception, atTreasury } = SCHEDULE_CODES;
const { released, received, eliminated, noShow, noShowCancelled } = SCHEDULE_CODES;
const PAST_CODES = [received, received, received, released, noShow, returned, noShowCancelled];
const TODAYS_CODES = [
  open,
  open,
  inYard,
  atDock,
  atDocumentReception,
  atTreasury,
  received,
  received,
  noShow,
  returned,
  eliminated,
];

/** The trucks that are expected at a centre on a day. Nobody delivers on Sundays. */
export function getAppointments(world: World, centre: Store, day: Date) {
  if (new Date(`${storeDay(day)}T12:00:00Z`).getUTCDay() === 0) return [];
  const random = createRandom(`protocols ${centre.id} ${storeDay(day)}`);
  const isPast = storeDay(day) < storeDay(world.startedAt);
  const codes = isPast ? PAST_CODES : TODAYS_CODES;
  return Array.from({ length: 40 }, (_, i) => {
    const schedule_code = random.pick(codes);
    return {
      schedule_code,
      schedule_date: erpDay(day),
      protocol_schedule_number: String(Number(erpDay(day)) * 100 + i).padStart(12, '0'),
      deposit_code: random.pick(DEPOSITS),
      provider_description: random.pick(SUPPLIERS),
      // On pallets, or loose.
      type_discharge: random.pick(['P', 'E']),
      // By hand in the ERP, or by the supplier (`F`).
      schedule_origin: random.pick(['M', 'F', 'F']),
      protocol_value: randomAmount(random, 900, 120_000),
      protocol_volume: String(random.int(1, 900)),
      protocol_refound_code_description:
        schedule_code === returned ? random.pick(RETURN_REASONS) : '',
    };
  });
}

/** Goods that a centre still has to send to its stores, by how far their orders have come. */
function volumes(world: World, centre: Store) {
  const random = createRandom(`volumes ${centre.id}`);
  const suppliedStores = findSuppliedStores(world, centre);
  const count = world.scale === 'busy' ? 5000 : 150;
  return Array.from({ length: count }, () => {
    const store = random.pick(suppliedStores);
    const stages = ['without_ot', 'toseparate', 'separated'].flatMap((stage) => {
      const volume = random.int(0, 60);
      return [
        [`pen_vol_${stage}`, volume],
        [`pen_kg_${stage}`, (volume * 7.35).toFixed(2)],
      ];
    });
    return {
      store: centre.id,
      store_destin: store.id,
      name_store_destin: `${store.id} ${store.Nome}`,
      region: store.region_description,
      deposit: random.pick(DEPOSITS),
      delay: random.pick(['24h', '24h', '24h', '48h', '48h', '72h', 'Acima de 72h']),
      ...Object.fromEntries(stages),
    } as Record<string, string | number>;
  });
}

export const centreData = perWorld((world) => {
  const cache = new Map<string, ReturnType<typeof seed>>();
  const seed = (centre: Store) => ({
    invoices: invoices(world, centre),
    occupancy: occupancy(centre),
    tasks: warehouseTasks(world, centre),
    volumes: volumes(world, centre),
  });
  return (centre: Store) => {
    const data = cache.get(centre.id) ?? seed(centre);
    cache.set(centre.id, data);
    return data;
  };
});
