/**
 * What a build needs from its environment or from `.env.production`. A missing one stops the build. `secrets` in
 * libs/secrets/src gives them to the app.
 */
export const REQUIRED = [
  // The addresses of services, with what each has:
  'ZADUVORIVU_AUTH_API', // sessions and permissions
  'REACT_APP_IAM_API_ENDPOINT', // the pages of single sign-on
  'REACT_APP_SECURITY_API_ENDPOINT', // the stores that a user may see
  'REACT_APP_STORE_API_ENDPOINT', // stores
  'REACT_APP_ACTIVEDIRECTORY_API_ENDPOINT', // the staff's directory
  'TASK_CENTER_API', // tasks
  'REACT_APP_MATERIAL_ENDPOINT', // products
  'REACT_APP_DIZEZUVU_PRODUCT_API_ENDPOINT', // prices at the tills
  'REACT_APP_BI_REPORT_ENDPOINT', // sales reports
  'BR_SAP_INTEGRATION', // the ERP's gateway
  'REACT_APP_MERCHANDISE_RECEIPT_API', // blind counts and protocols of received goods
  'REACT_APP_STORAGE_API', // photos
  'REACT_APP_FIREBASE_API_ENDPOINT', // push messages
  'REACT_APP_DB_ITEMS_AUDITED', // audited prices
  'REACT_APP_TASK_MANAGEDB_ENDPOINT', // competitors
  'EXCHANGE_CURRENCY_API_URL', // vouchers for coins
  'MONITORING_API', // the product counter of the online shop
  'REACT_APP_PRECIFY_ENDPOINT', // labels
  'REACT_APP_FIORI_API_ENDPOINT', // the ERP's products
  'REACT_APP_DISCOUNT_API_ENDPOINT', // employees' discounts
  'REACT_APP_VEQ_API_ENDPOINT', // internal request tickets
  'REACT_APP_CHECKLIST_API', // checklists
  'APPROVAL_API_FICO', // approvals of finance documents
  'APPROVAL_API_SSC', // approvals of the shared-service centre
  'REACT_APP_RECEIVE_MERCHANDISE_API_ENDPOINT', // trucks' protocols and invoices
  'REACT_APP_URL_PORTAL_TRIBUTARIO', // the tax portal's page
  'BR_OPERATION_CD_SAP_API_URL', // indicators of distribution centres
  'BR_ONLINE_SALES_ENDPOINT', // online sales
  'BR_ONLINE_SALES_MATERIAL_CONSULT_API', // products for online sales
  'BR_ONLINE_SERVICES_ENDPOINT', // online services
  'BR_ZDL_API_API', // support tickets
  'REACT_APP_FIORI_HOST', // the `Host` header for `REACT_APP_FIORI_API_ENDPOINT`
  // Keys:
  'REACT_APP_DEFAULT_API_KEY', // for the staff's directory and the internal request tickets
  'REACT_APP_RECEIVE_MERCHANDISE_API_KEY', // for all about received goods
  'APPROVAL_API_KEY', // for both services of approvals
  // No addresses, despite the name: each banner's id at the store service.
  'REACT_APP_STORE_API_QUENBY',
  'REACT_APP_STORE_API_LAVRENTO',
  'REACT_APP_STORE_API_DORSAVINE',
  'REACT_APP_STORE_API_TESSAR',
  'REACT_APP_STORE_API_MOLVANEY',
  'REACT_APP_STORE_API_VORN',
  'REACT_APP_STORE_API_JEMB',
] as const;

/** The app's name for app stores and phones. */
export const APP_ID = 'br.com.murvanel.minhamurva';

/** What holds unless a deployment's environment says otherwise. */
export const DEFAULTS = {
  REACT_APP_IAM_CLIENT_ID: 'zaduvorivu',
  APPROVAL_COUNTRY_CODE: 'BR',
  BR_COUNTRY_CODE: 'br',
  BR_CURRENCY_FORMAT: 'BRL',
  BR_LOCALE_DATE: 'pt-BR',
  /** In the addresses of the online sales and services: "/v1". */
  BR_VERSION: '1',
  /** What the ERP's product service (`FioriClient`) wants as a cookie. */
  REACT_APP_FIORI_COOKIE: 'ajf-khziygliacg=tgd-rxhyms=784;',
  /** For modules that are built elsewhere. */
  PRODUCT_NAME: 'mobile-ondra-br',
  CUSTOMER_SERVICE_PORTAL_URL: 'https://atendimento.murvanel.example/',
  ANDROID_STORE_URL: `https://play.google.com/store/apps/details?id=${APP_ID}`,
  IOS_STORE_URL: 'https://ondra.murvanel.example/ios',
  PRIVACY_MAIL: 'privacidade@murvanel.example',
  PRIVACY_PORTAL: 'www.murvanel.example/privacidade',
  QUENBY_SITE_URL: 'https://www.quenby.example',
  LAVRENTO_SITE_URL: 'https://www.lavrento.example',
  DORSAVINE_SITE_URL: 'https://www.dorsavine.example',
  TESSAR_SITE_URL: 'https://www.tessar.example',
  MOLVANEY_SITE_URL: 'https://www.molvaney.example',
  VORN_SITE_URL: 'https://www.vorn.example',
  JEMB_SITE_URL: 'https://www.jemb.example',
} as const;

/** Never needed, though `FioriClient` reads the first. Always empty, so that no environment puts them into the app. */
const RETIRED = { REACT_APP_FIORI_AUTHORIZATION: '', REACT_APP_API_KEY_QUILTOR: '' };

export type Settings = Record<
  (typeof REQUIRED)[number] | keyof typeof DEFAULTS | keyof typeof RETIRED,
  string
>;

export function settingsFrom(env: Record<string, string | undefined>): Settings {
  const missing = REQUIRED.filter((name) => !env[name]);
  if (missing.length) throw new Error(`Missing in the build's environment: ${missing.join(', ')}`);
  const withDefaults = Object.fromEntries(
    Object.entries(DEFAULTS).map(([name, value]) => [name, env[name] || value]),
  );
  const given = Object.fromEntries(REQUIRED.map((name) => [name, env[name]]));
  return { ...withDefaults, ...given, ...RETIRED } as Settings;
}

/**
 * Addresses that no build for phones may have: `.example` stands in for a real one, and phones refuse those without a
 * server or without encryption.
 */
export function unfitForPhones(settings: Settings): string[] {
  return Object.entries(settings)
    .filter(([, value]) => /\.example(?![\w.-])|^(\/|http:)/.test(value))
    .map(([name, value]) => `${name}=${value}`);
}

/** An address that begins with "/" is the page's own server: one build then runs against any sandbox. */
export function completeAddresses(settings: Settings, origin: string): Settings {
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [
      name,
      value.startsWith('/') ? origin + value : value,
    ]),
  ) as Settings;
}
