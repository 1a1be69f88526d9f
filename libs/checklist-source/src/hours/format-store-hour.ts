/** "HH:mm" of a store time written as if it were UTC, as `clock.today()` gives it. */
export const formatStoreHour = (storeTime: Date): string => storeTime.toISOString().slice(11, 16);
