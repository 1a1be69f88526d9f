const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

const STORE_OFFSET_MS = 3 * HOUR_MS;

/** The store's wall clock, written as if it were UTC. */
export const storeTime = (time: Date) => new Date(time.getTime() - STORE_OFFSET_MS).toISOString();

/** "2026-03-02" in the stores. */
export const storeDay = (time: Date) => storeTime(time).slice(0, 10);

/** "14:30" in the stores. */
export const storeHour = (time: Date) => storeTime(time).slice(11, 16);

/** "20260302", as the ERP writes days. */
export const erpDay = (time: Date) => storeDay(time).replaceAll('-', '');

/** "143000", as the ERP writes times. */
export const erpTime = (time: Date) => storeTime(time).slice(11, 19).replaceAll(':', '');

export const plusDays = (time: Date, days: number) => new Date(time.getTime() + days * DAY_MS);

export const minutesBefore = (time: Date, minutes: number) =>
  new Date(time.getTime() - minutes * MINUTE_MS);

/** The instant at which the store's day began. */
export const startOfStoreDay = (time: Date) =>
  new Date(new Date(`${storeDay(time)}T00:00:00.000Z`).getTime() + STORE_OFFSET_MS);
