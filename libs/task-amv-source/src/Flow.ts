/** The pages of this module. They are loaded when the user first opens one. */
export { Flow as default } from './contexts/AMVProvider';
