export { Flow as default } from './contexts/AREProvider';
