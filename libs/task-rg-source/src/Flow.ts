export { Flow as default } from './contexts/RGProvider';
