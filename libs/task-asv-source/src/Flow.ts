/** The pages for alerts about products without sales, loaded when the user opens the first one. */
export { Flow as default } from './contexts/ASVProvider';
