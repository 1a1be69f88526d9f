/** One of the three areas of the app that use the same pages: tasks, approvals, and the tool. */
export interface AppArea {
  path: string;
  /** The list of the task center that is shown there. The tool loads tasks of its own. */
  bucket?: 'aea' | 'aea-approvals';
  /** The pages' subtitle. */
  title: string;
}

export const APPROVALS: AppArea = {
  path: '/task/aea/approval',
  bucket: 'aea-approvals',
  title: 'Central de Aprovações',
};
const TOOL: AppArea = { path: '/task/aea/tool', title: 'Ferramentas' };
export const TASKS: AppArea = { path: '/task/aea', bucket: 'aea', title: 'Central de Tarefas' };

/** The path of `TASKS` is the beginning of the other two, so it has to be compared last. */
export const AREAS = [APPROVALS, TOOL, TASKS];
