export { Flow as default } from './contexts/LCMProvider';
