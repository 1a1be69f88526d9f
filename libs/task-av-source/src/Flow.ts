export { Flow as default } from './contexts/AVProvider';
