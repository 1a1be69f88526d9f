export { TaskFilter as default } from '@mobile/task-kind';
