export { Flow as default } from './contexts/APVProvider';
