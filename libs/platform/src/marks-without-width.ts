const MARKS = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** Removes the marks that chats and web pages put around codes. Nobody sees them, but copying takes them along. */
export const withoutMarks = (text: string): string => text.replace(MARKS, '');
