export { totalOf } from '@mobile/task-kind';
