import { DAY_MINUTES, HOUR_MINUTES, type Shop } from './shop';

/** For how many days there are readings. */
const DAYS = 35;
/** What the meter showed before. */
const START = 184_200;
/** The neighbour's dial has six digits, and began again a few days ago. */
const MECHANICAL = { store: 'B034', start: 999_620, capacity: 1_000_000 };

/** Readings of the store's water meter (`muh`), one a day. On some days nobody has read it. */
export function waterMeter(shop: Shop): void {
  const { random } = shop;
  const isMechanical = shop.store.id === MECHANICAL.store;
  const meter_type = isMechanical ? 'mechanical' : 'digital';
  const reading = { origin: 'MUH', meter_type, meter_avg: 0 };
  let meter = isMechanical ? MECHANICAL.start : START;
  for (let day = DAYS; day > 0; day--) {
    const age = day * DAY_MINUTES - HOUR_MINUTES;
    meter += random.int(14, 31);
    if (isMechanical) meter %= MECHANICAL.capacity;
    if (day % 11 === 5) {
      const closed = shop.closed(age - 20 * HOUR_MINUTES, 'CANCELED');
      shop.addBare('muh', age, { ...reading, ...closed, internal_status: 'CANCELED' });
      continue;
    }
    shop.addBare('muh', age, {
      ...reading,
      ...shop.closed(age - 3 * HOUR_MINUTES),
      internal_status: 'COMPLETED',
      meter_reading: String(meter).padStart(7, '0'),
      commentary: day % 9 ? '' : 'Medidor com vidro embaçado.',
      history: [
        shop.step(age - 3 * HOUR_MINUTES, 'USER', 'COUNTED'),
        shop.step(age - 3 * HOUR_MINUTES, 'USER', 'AUTO_APPROVED'),
      ],
    });
  }
  shop.addBare('muh', 3 * HOUR_MINUTES, {
    ...reading,
    internal_status: 'PENDING',
    history: [shop.step(3 * HOUR_MINUTES, 'SYSTEM', 'CREATED')],
  });
  if (!shop.isMain) return;
  // So much water in a day is unusual, and the manager has to approve the reading.
  shop.addBare('muh', 22 * HOUR_MINUTES, {
    ...reading,
    internal_status: 'TO_MANAGER_APPROVAL',
    meter_reading: String(meter + 240).padStart(7, '0'),
    commentary: 'Vazamento no banheiro dos clientes, já consertado.',
    history: [shop.step(20 * HOUR_MINUTES, 'USER', 'COUNTED')],
  });
}
