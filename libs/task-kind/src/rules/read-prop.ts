import { type ITask, origin2Desc } from '@mobile/ondra-br-common-components';

export type TaskProp = 'section' | 'brand' | 'sector' | 'curve' | 'origin' | 'channel';

const READERS: Record<TaskProp, (task: ITask) => string> = {
  section: (task) => task.section ?? '',
  brand: (task) => task.brand || 'SEM MARCA',
  sector: (task) => task.sector || 'SEM SETOR',
  curve: (task) => task.curve ?? '',
  origin: (task) => task.origin ?? '',
  // The origin of an online order is the shop that it came through.
  channel: (task) => origin2Desc(task.origin) ?? '',
};

/**
 * The value by which lists group, filter and label a task, always as text: some services write brands and sections as
 * numbers. Every rule about tasks reads them here.
 */
export const readProp = (task: ITask, prop: TaskProp): string => String(READERS[prop](task));
