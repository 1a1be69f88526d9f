/** The pages for alerts about expiry dates, loaded when the user opens the first one. */
export { Flow as default } from './contexts/AVProvider';
