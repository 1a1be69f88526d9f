import secrets from '@mobile/secrets';

/**
 * The companies that run the app. These are invented, with wrong check digits in their registration numbers: a
 * deployment puts its own details here.
 */
export const COMPANIES =
  'MURVANEL VAREJO BRASIL LTDA., inscrita no CNPJ sob o nº 71.204.318/0001-50, com sede na Avenida das Palmeiras, nº 1.200, Centro, Aracaju/SE, CEP 49010-000; MURVANEL ATACADO BRASIL LTDA., inscrita no CNPJ sob o nº 71.204.977/0001-42, com sede na Rodovia do Contorno, km 8, Distrito Industrial, Salvador/BA, CEP 41230-000; e MURVANEL SERVIÇOS DIGITAIS LTDA., inscrita no CNPJ sob o nº 71.205.460/0001-31, com sede na Rua dos Navegantes, nº 455, 9º andar, Boa Viagem, Recife/PE, CEP 51020-000';

export const BRANDS = 'Quenby, Lavrento, Dorsavine, Tessar, Molvaney, Vorn e Jemb';

export const PRIVACY_OFFICER = 'Adriana Melo Siqueira';
export const PRIVACY_MAIL = secrets.PRIVACY_MAIL;
export const PRIVACY_PORTAL = secrets.PRIVACY_PORTAL;
export const CUSTOMER_SERVICE = '0800 000 0000';
