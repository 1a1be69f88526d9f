import { useLocation } from 'react-router-dom';

/** Whether the screen is shown by the summary, in which managers look at the tasks of their stores. */
export const useIsSummary = (): boolean => useLocation().pathname.includes('resume');

export const useAreaName = (): string =>
  useIsSummary() ? 'Resumo de Tarefas' : 'Central de Tarefas';
