import secrets from '@mobile/secrets';

/** The group's banners. Modules that are built elsewhere pick them by position. */
export const flagsMap = [
  { idCRM: secrets.REACT_APP_STORE_API_QUENBY, logo: 'quenby' },
  { idCRM: secrets.REACT_APP_STORE_API_LAVRENTO, logo: 'lavrento' },
  { idCRM: secrets.REACT_APP_STORE_API_DORSAVINE, logo: 'dorsavine' },
  { idCRM: secrets.REACT_APP_STORE_API_TESSAR, logo: 'tessar' },
  { idCRM: secrets.REACT_APP_STORE_API_MOLVANEY, logo: 'molvaney' },
  { idCRM: secrets.REACT_APP_STORE_API_VORN, logo: 'vorn' },
  { idCRM: secrets.REACT_APP_STORE_API_JEMB, logo: 'jemb' },
] as const;
