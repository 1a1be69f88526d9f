export { useComplaint } from '@mobile/feature-kit';
