import { MINUTES_PER_DAY, MINUTES_PER_HOUR, type TaskSeeder } from './task-seeder';

/** The app fills each reading up to so many digits with zeros, whatever the dial has. */
const READING_LENGTH = 7;
/** For how many days there are readings. */
const DAYS = 35;
/** What the meter showed before. */
const FIRST_READING = 184_200;
/** The neighbour's dial has six digits, and began again a few days ago. */
const MECHANICAL = { store: 'B034', start: 999_620, capacity: 1_000_000 };

/** Readings of the store's water meter (`muh`), one a day. On some days nobody has read it. */
export function addMeterReadings(seeder: TaskSeeder): void {
  const { random } = seeder;
  const isMechanical = seeder.store.id === MECHANICAL.store;
  const meter_type = isMechanical ? 'mechanical' : 'digital';
  // The app sends 0 for the average with every reading.
  const reading = { origin: 'MUH', meter_type, meter_avg: 0 };
  let meter = isMechanical ? MECHANICAL.start : FIRST_READING;
  for (let day = DAYS; day > 0; day--) {
    const minutesOld = day * MINUTES_PER_DAY - MINUTES_PER_HOUR;
    meter += random.int(14, 31);
    if (isMechanical) meter %= MECHANICAL.capacity;
    if (day % 11 === 5) {
      const closed = seeder.closedMinutesAgo(minutesOld - 20 * MINUTES_PER_HOUR, 'CANCELED');
      seeder.addWithoutProduct('muh', minutesOld, {
        ...reading,
        ...closed,
        internal_status: 'CANCELED',
      });
      continue;
    }
    seeder.addWithoutProduct('muh', minutesOld, {
      ...reading,
      ...seeder.closedMinutesAgo(minutesOld - 3 * MINUTES_PER_HOUR),
      internal_status: 'COMPLETED',
      meter_reading: String(meter).padStart(READING_LENGTH, '0'),
      commentary: day % 9 ? '' : 'Medidor com vidro embaçado.',
      history: [
        seeder.createStep(minutesOld - 3 * MINUTES_PER_HOUR, 'USER', 'COUNTED'),
        seeder.createStep(minutesOld - 3 * MINUTES_PER_HOUR, 'USER', 'AUTO_APPROVED'),
      ],
    });
  }
  seeder.addWithoutProduct('muh', 3 * MINUTES_PER_HOUR, {
    ...reading,
    internal_status: 'PENDING',
    history: [seeder.createStep(3 * MINUTES_PER_HOUR, 'SYSTEM', 'CREATED')],
  });
  if (!seeder.isMainStore) return;
  // So much water in a day is unusual, and the manager has to approve the reading.
  seeder.addWithoutProduct('muh', 22 * MINUTES_PER_HOUR, {
    ...reading,
    internal_status: 'TO_MANAGER_APPROVAL',
    meter_reading: String(meter + 240).padStart(READING_LENGTH, '0'),
    commentary: 'Vazamento no banheiro dos clientes, já consertado.',
    history: [seeder.createStep(20 * MINUTES_PER_HOUR, 'USER', 'COUNTED')],
  });
}
