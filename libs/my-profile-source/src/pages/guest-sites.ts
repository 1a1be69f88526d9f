import secrets from '@mobile/secrets';

/** For guests: each banner's public site, by its `idCRM`, which the `…_STORE_API_…` settings hold. */
export const flagsMap: Record<string, string> = {
  [secrets.REACT_APP_STORE_API_QUENBY]: secrets.QUENBY_SITE_URL,
  [secrets.REACT_APP_STORE_API_LAVRENTO]: secrets.LAVRENTO_SITE_URL,
  [secrets.REACT_APP_STORE_API_DORSAVINE]: secrets.DORSAVINE_SITE_URL,
  [secrets.REACT_APP_STORE_API_TESSAR]: secrets.TESSAR_SITE_URL,
  [secrets.REACT_APP_STORE_API_MOLVANEY]: secrets.MOLVANEY_SITE_URL,
  [secrets.REACT_APP_STORE_API_VORN]: secrets.VORN_SITE_URL,
  [secrets.REACT_APP_STORE_API_JEMB]: secrets.JEMB_SITE_URL,
};
