/** For tests that look at what lies on the device. The app keeps nothing without saying whose it is. */
export { preferences } from '../src/preferences';
