import secrets from '@mobile/secrets';

/** A banner's `idCRM` to its public site. */
export const flagsMap: Record<string, string> = {
  [secrets.REACT_APP_STORE_API_QUENBY]: 'https://www.quenby.example',
  [secrets.REACT_APP_STORE_API_LAVRENTO]: 'https://www.lavrento.example',
  [secrets.REACT_APP_STORE_API_DORSAVINE]: 'https://www.dorsavine.example',
  [secrets.REACT_APP_STORE_API_TESSAR]: 'https://www.tessar.example',
  [secrets.REACT_APP_STORE_API_MOLVANEY]: 'https://www.molvaney.example',
  [secrets.REACT_APP_STORE_API_VORN]: 'https://www.vorn.example',
  [secrets.REACT_APP_STORE_API_JEMB]: 'https://www.jemb.example',
};
