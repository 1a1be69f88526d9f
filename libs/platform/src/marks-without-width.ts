const MARKS = /[\u200b-\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g;

/** Chats and web pages put marks around codes. Nobody sees them, and copying takes them along. */
export const withoutMarks = (text: string): string => text.replace(MARKS, '');
