export { Flow as default } from './contexts/LPProvider';
