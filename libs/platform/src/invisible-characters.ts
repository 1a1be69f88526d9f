const INVISIBLE_CHARACTERS = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** Removes the marks that chats and web pages put around codes. Nobody sees them, but copying takes them along. */
export const withoutInvisibleCharacters = (text: string): string =>
  text.replace(INVISIBLE_CHARACTERS, '');
