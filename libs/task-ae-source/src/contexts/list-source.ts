/** Where the tasks of a page come from: a list of the task center, or what the management view asked for. */
export type ListSource = 'ae' | 'ae-approvals' | 'ae-tools' | 'management';

const SOURCES: [path: string, source: ListSource][] = [
  ['/task/ae/list/', 'ae'],
  ['/task/ae/approval/list/', 'ae-approvals'],
  ['/task/ae/management/list/', 'management'],
];

/**
 * The source of a list's tasks, by its address. Details and filters have none of their own: they work on the list that
 * led to them.
 */
export const getListSource = (pathname: string): ListSource | undefined =>
  pathname === '/task/ae/tool'
    ? 'ae-tools'
    : SOURCES.find(([path]) => pathname.startsWith(path))?.[1];
