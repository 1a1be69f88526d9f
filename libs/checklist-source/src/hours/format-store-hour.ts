/** "HH:mm" of an instant in store time. */
export const formatStoreHour = (instant: Date): string => instant.toISOString().slice(11, 16);
