import { cnpj, invoiceKey } from '../../group/documents';
import { createRandom } from '../../server/random';
import { perWorld, type World } from '../../server/world';

/** What a supplier brings: an invoice that answers a store's purchase order. */
export interface Delivery {
  order: string;
  number: string;
  series: string;
  /** The access key, printed on the invoice as a bar code. */
  key: string;
  /** The supplier's tax number. */
  supplier: string;
  store: string;
  lines: number;
  status: 'Validada' | 'Validada c/Dev';
  state: 'open' | 'counted' | 'refused';
  /** The protocol of the truck that brings it. */
  protocol?: number;
  /** Why the ERP lets nobody count it. */
  obstacle?: { number: string; text: string };
}

type Given = Pick<Delivery, 'order' | 'number' | 'lines'> & Partial<Delivery>;

const random = createRandom('suppliers');
const ATLANTIC = cnpj(random);
const VALLEY = cnpj(random);
const HARBOUR = cnpj(random);

const from = (supplier: string, given: Given): Delivery => ({
  supplier,
  series: '1',
  key: invoiceKey(supplier, '1', given.number),
  store: 'B031',
  status: 'Validada',
  state: 'open',
  ...given,
});

/** The numbers of two trucks' protocols: one truck waits at the gate, the other one is being unloaded. */
export const protocols = { waiting: 2_031_145, started: 2_031_152 };

/** The deliveries of the day, as it begins. Tests know them by their names here, people by the numbers in the lab. */
export const deliveries = {
  short: from(ATLANTIC, { order: '4500081201', number: '88431', lines: 6 }),
  long: from(ATLANTIC, { order: '4500081202', number: '88432', lines: 80 }),
  longest: from(ATLANTIC, { order: '4500081203', number: '88433', lines: 300 }),
  /** This invoice has one product on two lines, and a line that doesn't list its own SKU among its codes. */
  odd: from(ATLANTIC, { order: '4500081204', number: '88434', lines: 4 }),
  onWaitingTruck: from(VALLEY, {
    order: '4500080866',
    number: '90177',
    lines: 12,
    protocol: protocols.waiting,
  }),
  partlyReturned: from(VALLEY, {
    order: '4500080867',
    number: '90178',
    lines: 9,
    protocol: protocols.waiting,
    status: 'Validada c/Dev',
  }),
  inFinalShipment: from(VALLEY, {
    order: '4500080868',
    number: '90179',
    lines: 4,
    protocol: protocols.waiting,
    obstacle: { number: '021', text: 'Pedido contém itens em remessa final' },
  }),
  onStartedTruck: from(HARBOUR, {
    order: '4500079514',
    number: '55202',
    lines: 15,
    protocol: protocols.started,
  }),
  counted: from(HARBOUR, {
    order: '4500079515',
    number: '55203',
    lines: 7,
    protocol: protocols.started,
    state: 'counted',
  }),
  countedInUnits: from(HARBOUR, {
    order: '4500079516',
    number: '55204',
    lines: 3,
    protocol: protocols.started,
    obstacle: { number: '007', text: 'Material já contado em outra unidade de medida' },
  }),
  nextDoor: from(ATLANTIC, { order: '4500081310', number: '88440', lines: 10, store: 'B034' }),
  faraway: from(ATLANTIC, { order: '4500081355', number: '88452', lines: 10, store: 'B060' }),
};

/** The deliveries as they stand by now: services write into them what happens to them. */
export const underWay: (world: World) => Delivery[] = perWorld(() =>
  Object.values(deliveries).map((it) => ({ ...it })),
);
