/** The pages for clearance tasks, loaded when the user opens the first one. */
export { Flow as default } from './contexts/LPProvider';
