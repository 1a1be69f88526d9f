export { Flow as default } from './contexts/ASVProvider';
