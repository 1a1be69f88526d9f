/** The pages for alerts about online orders that lacked a product, loaded when the user opens the first one. */
export { Flow as default } from './contexts/AREProvider';
