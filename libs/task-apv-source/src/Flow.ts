/** The pages for alerts about lost sales, loaded when the user opens the first one. */
export { Flow as default } from './contexts/APVProvider';
