/** One of the three places of the app that use the same pages: tasks, approvals, and the tool. */
export interface Place {
  path: string;
  /** The list of the task center that is shown there. The tool loads tasks of its own. */
  bucket?: 'aea' | 'aea-approvals';
  /** The part of the app from which the user comes, as the pages' subtitle. */
  area: string;
}

export const APPROVALS: Place = {
  path: '/task/aea/approval',
  bucket: 'aea-approvals',
  area: 'Central de Aprovações',
};
const TOOL: Place = { path: '/task/aea/tool', area: 'Ferramentas' };
export const TASKS: Place = { path: '/task/aea', bucket: 'aea', area: 'Central de Tarefas' };

/** The path of `TASKS` is the beginning of the other two, so it has to be compared last. */
export const PLACES = [APPROVALS, TOOL, TASKS];
