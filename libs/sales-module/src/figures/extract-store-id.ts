type StoreId = string | number;

/** "B031" is number 31 to the sales services, "O117" number 1117. */
const storeNumber = (id: StoreId) =>
  typeof id === 'number' ? id : Number(id.replace('O', '1').replace('B', ''));

export const extractStoreId = (stores: StoreId[]): number[] => stores.map(storeNumber);
