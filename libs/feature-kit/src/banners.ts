import { flagsMap } from '@mobile/ondra-br-common-components';

interface BannerDetails {
  name: string;
  /** The banner's number in store records. */
  flagId: number;
  /** Colour of the dot that marks its stores. */
  dot: string;
  /** Its code in the employee-discount service. */
  discountCode?: string;
  /** Its code in the sales reports. */
  salesCode?: string;
}

export interface Banner extends BannerDetails {
  idCRM: string;
  logo: string;
}

const DETAILS: Record<string, BannerDetails> = {
  quenby: { name: 'Quenby', flagId: 3, dot: '#19AD49', discountCode: 'QY', salesCode: '4002' },
  lavrento: { name: 'Lavrento', flagId: 1, dot: '#E30918', discountCode: 'QJ', salesCode: '4000' },
  dorsavine: {
    name: 'Dorsavine',
    flagId: 4,
    dot: '#003595',
    discountCode: 'XZ',
    salesCode: '4001',
  },
  tessar: { name: 'Tessar', flagId: 5, dot: '#F18A00', discountCode: 'KQ', salesCode: '4004' },
  molvaney: { name: 'Molvaney', flagId: 2, dot: '#76BC21', discountCode: 'ZJ', salesCode: '4003' },
  vorn: { name: 'Vorn', flagId: 6, dot: '#E8308A', discountCode: 'WQ', salesCode: '4005' },
  jemb: { name: 'Jemb', flagId: 7, dot: '#FFB900' },
};

/** The group's banners, in the order in which every screen lists them. */
export const BANNERS: Banner[] = flagsMap.flatMap((flag) => {
  const details = DETAILS[flag.logo];
  return details ? [{ ...flag, ...details }] : [];
});

export const bannerOf = (store?: { flag_idCrm?: string } | null): Banner | undefined =>
  BANNERS.find(({ idCRM }) => idCRM === store?.flag_idCrm);

/** The kit's logo for a store's banner; "none" without a store or for a banner that nobody knows. */
export const logoOf = (store?: { flag_idCrm?: string } | null): string =>
  bannerOf(store)?.logo ?? 'none';
