/** The pages for restocking tasks, loaded when the user opens the first one. */
export { Flow as default } from './contexts/RGProvider';
