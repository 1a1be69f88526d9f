import secrets from '@mobile/secrets';
import { br } from './br';
import { en } from './en';
import { es } from './es';

/** What a kind lacks in Spanish is shown in English. */
interface OwnTexts<Key extends string> {
  br: Record<Key, string>;
  en: Record<Key, string>;
  es?: Record<Key, string>;
}

const SPANISH_SPEAKING = ['ES', 'AR', 'CL', 'CO', 'PE'];

/** Finds a kind's texts and the shared ones by their keys, in the language of the approvals' country. */
export function createLocalize<Key extends string>(own: OwnTexts<Key>) {
  const country = secrets.APPROVAL_COUNTRY_CODE.toUpperCase();
  let texts = { ...br, ...own.br };
  if (country === 'EN') texts = { ...en, ...own.en };
  if (SPANISH_SPEAKING.includes(country)) texts = { ...es, ...(own.es ?? own.en) };
  return (key: Key | keyof typeof br): string => texts[key];
}

/** Finds the texts that kinds share. */
export const localize = createLocalize({ br: {}, en: {} });
