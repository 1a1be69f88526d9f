/** "HH:mm" of a time that is written as if the store's hours were UTC, as `clock.today()` gives it. */
export const formatStoreHour = (storeTime: Date): string => storeTime.toISOString().slice(11, 16);
