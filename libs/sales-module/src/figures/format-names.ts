const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

const eachWord = (text: string, change: (word: string) => string) =>
  text.split(' ').map(change).join(' ');

/** "PEDRAS DE FOGO" is "Pedras De Fogo". */
export const formatString = (text?: string): string =>
  text ? eachWord(text, (word) => word.split('-').map(capitalize).join('-')) : '';

/** Names that need more than capital letters. */
const OWN_SPELLING: Record<string, string> = {
  murvanelbr: 'Murvanel BR 🇧🇷',
  ceara: 'Ceará',
};

/** Like `formatString`, but "CEARA" is "Ceará". For names of banners, regions and sectors. */
export function formatTitle(name?: string): string {
  if (typeof name !== 'string' || !name) return '';
  const plain = name.toLowerCase();
  return OWN_SPELLING[plain.replace(' ', '')] ?? formatString(name);
}

/** "1234-LOJA CENTRO" is "Loja Centro". */
export const formatStore = (name?: string): string =>
  name ? eachWord(name, (word) => capitalize(word.includes('-') ? afterDash(word) : word)) : '';

const afterDash = (word: string) => word.slice(word.indexOf('-') + 1);

const MAX_LENGTH = 25;

/** Cards have room for one line. */
export const truncateTitle = (title: string) =>
  title.length > MAX_LENGTH ? `${title.slice(0, MAX_LENGTH).trim()}...` : title;
