/** The filter page of tasks, for modules that are built elsewhere: they know it as `taskCenter.Filter`. */
export { TaskFilter as default } from '@mobile/task-kind';
