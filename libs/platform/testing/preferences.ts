/** For tests that look at what lies on the device. The app itself uses `jsonKey`, `textKey` or `persistedStore`. */
export { preferences } from '../src/preferences';
