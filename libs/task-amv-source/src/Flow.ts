export { Flow as default } from './contexts/AMVProvider';
