import { createCnpj, createInvoiceKey } from '../../group/document-numbers';
import { createRandom } from '../../server/random';
import { perWorld, type World } from '../../server/world';

/** What a supplier brings: an invoice that belongs to a store's purchase order. */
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
  /** What the truck protocols say of the invoice before it is counted: validated, or validated with goods to return. */
  validationText: 'Validada' | 'Validada c/Dev';
  /** "refused": the store has sent it back. */
  state: 'open' | 'counted' | 'refused';
  /** The protocol of the truck that brings it. */
  protocol?: number;
  /** Why the ERP lets nobody count it. */
  countingError?: { number: string; text: string };
}

type DeliverySeed = Pick<Delivery, 'order' | 'number' | 'lines'> & Partial<Delivery>;

const random = createRandom('suppliers');
const ATLANTIC_CNPJ = createCnpj(random);
const VALLEY_CNPJ = createCnpj(random);
const HARBOUR_CNPJ = createCnpj(random);

const createDelivery = (supplier: string, seed: DeliverySeed): Delivery => ({
  supplier,
  series: '1',
  key: createInvoiceKey(supplier, '1', seed.number),
  store: 'B031',
  validationText: 'Validada',
  state: 'open',
  ...seed,
});

/** The numbers of two trucks' protocols: one truck waits at the gate, the other one is being unloaded. */
export const protocolNumbers = { waiting: 2_031_145, started: 2_031_152 };

/** The deliveries of the day, as it begins. Tests know them by their names here, people by the numbers in the lab. */
export const deliveries = {
  short: createDelivery(ATLANTIC_CNPJ, { order: '4500081201', number: '88431', lines: 6 }),
  long: createDelivery(ATLANTIC_CNPJ, { order: '4500081202', number: '88432', lines: 80 }),
  longest: createDelivery(ATLANTIC_CNPJ, { order: '4500081203', number: '88433', lines: 300 }),
  /** This invoice has one product on two lines, and a line that doesn't list its own SKU among its codes. */
  odd: createDelivery(ATLANTIC_CNPJ, { order: '4500081204', number: '88434', lines: 4 }),
  onWaitingTruck: createDelivery(VALLEY_CNPJ, {
    order: '4500080866',
    number: '90177',
    lines: 12,
    protocol: protocolNumbers.waiting,
  }),
  partlyReturned: createDelivery(VALLEY_CNPJ, {
    order: '4500080867',
    number: '90178',
    lines: 9,
    protocol: protocolNumbers.waiting,
    validationText: 'Validada c/Dev',
  }),
  inFinalShipment: createDelivery(VALLEY_CNPJ, {
    order: '4500080868',
    number: '90179',
    lines: 4,
    protocol: protocolNumbers.waiting,
    countingError: { number: '021', text: 'Pedido contém itens em remessa final' },
  }),
  onStartedTruck: createDelivery(HARBOUR_CNPJ, {
    order: '4500079514',
    number: '55202',
    lines: 15,
    protocol: protocolNumbers.started,
  }),
  counted: createDelivery(HARBOUR_CNPJ, {
    order: '4500079515',
    number: '55203',
    lines: 7,
    protocol: protocolNumbers.started,
    state: 'counted',
  }),
  countedInUnits: createDelivery(HARBOUR_CNPJ, {
    order: '4500079516',
    number: '55204',
    lines: 3,
    protocol: protocolNumbers.started,
    countingError: { number: '007', text: 'Material já contado em outra unidade de medida' },
  }),
  nextDoor: createDelivery(ATLANTIC_CNPJ, {
    order: '4500081310',
    number: '88440',
    lines: 10,
    store: 'B034',
  }),
  faraway: createDelivery(ATLANTIC_CNPJ, {
    order: '4500081355',
    number: '88452',
    lines: 10,
    store: 'B060',
  }),
};

/** The services write into these what happens to a delivery. */
export const currentDeliveries: (world: World) => Delivery[] = perWorld(() =>
  Object.values(deliveries).map((it) => ({ ...it })),
);
