export { TaskFilter, type TaskFilterProps } from './filter/TaskFilter';
export * from './rules/filter-groups';
export * from './rules/filter-tasks';
export * from './rules/read-prop';
export * from './rules/sections';
export * from './rules/sort-tasks';
export * from './task-kinds';
