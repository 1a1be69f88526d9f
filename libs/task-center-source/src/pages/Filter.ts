/** Other modules get the filter page of tasks from here, as `taskCenter.Filter`. */
export { TaskFilter as default } from '@mobile/task-kind';
