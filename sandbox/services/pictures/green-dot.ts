/** Stands in for photos and attached pictures: a single green dot, as the Base64 text of a PNG. */
export const GREEN_DOT =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
