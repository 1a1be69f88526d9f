import type { World } from '../server/world';

/** The group's store chains by their number. `setting` holds the id that the store service has for the chain. */
export const banners = [
  { id: 1, name: 'Lavrento', setting: 'REACT_APP_STORE_API_LAVRENTO' },
  { id: 2, name: 'Molvaney', setting: 'REACT_APP_STORE_API_MOLVANEY' },
  { id: 3, name: 'Quenby', setting: 'REACT_APP_STORE_API_QUENBY' },
  { id: 4, name: 'Dorsavine', setting: 'REACT_APP_STORE_API_DORSAVINE' },
  { id: 5, name: 'Tessar', setting: 'REACT_APP_STORE_API_TESSAR' },
  { id: 6, name: 'Vorn', setting: 'REACT_APP_STORE_API_VORN' },
  { id: 7, name: 'Jemb', setting: 'REACT_APP_STORE_API_JEMB' },
] as const;

export type Banner = (typeof banners)[number];
export type BannerName = Banner['name'];

export function findBanner(name: BannerName): Banner {
  return banners.find((it) => it.name === name) ?? banners[0];
}

export const getCrmId = (world: World, banner: Banner) => world.settings(banner.setting);
