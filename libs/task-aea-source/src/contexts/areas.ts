/** One of the three areas of the app that use the same pages: tasks, approvals, and the tool. */
export interface AppArea {
  path: string;
  /** The list of the task center that is shown there. The tool loads tasks of its own. */
  bucket?: 'aea' | 'aea-approvals';
  subtitle: string;
}

export const APPROVALS: AppArea = {
  path: '/task/aea/approval',
  bucket: 'aea-approvals',
  subtitle: 'Central de Aprovações',
};
const TOOL: AppArea = { path: '/task/aea/tool', subtitle: 'Ferramentas' };
export const TASKS: AppArea = { path: '/task/aea', bucket: 'aea', subtitle: 'Central de Tarefas' };

/** The path of `TASKS` is the beginning of the other two, so it has to be compared last. */
export const AREAS = [APPROVALS, TOOL, TASKS];
