/** The pages for alerts about online orders that lacked a product, made together with the context that they read. */
export { Flow as default } from './contexts/AREProvider';
