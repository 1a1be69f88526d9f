/** The same screens serve whoever counts, whoever approves and, with tasks of its own, the tool. */
export interface Place {
  path: string;
  /** The task center's tasks for it. */
  bucket?: 'aea' | 'aea-approvals';
  /** The part of the app that leads there. */
  area: string;
}

export const APPROVALS: Place = {
  path: '/task/aea/approval',
  bucket: 'aea-approvals',
  area: 'Central de Aprovações',
};
const TOOL: Place = { path: '/task/aea/tool', area: 'Ferramentas' };
export const TASKS: Place = { path: '/task/aea', bucket: 'aea', area: 'Central de Tarefas' };

/** The path of the last is in all others'. */
export const PLACES = [APPROVALS, TOOL, TASKS];
