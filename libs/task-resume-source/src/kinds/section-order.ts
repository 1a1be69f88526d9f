import type { ITaskSection } from '@mobile/task-kind';

export const totalCount = (sections?: ITaskSection[]): number | undefined =>
  sections?.reduce((sum, { count }) => sum + count, 0);

export const startingOrder = (kind: string): string =>
  kind === 'lcm' ? 'priceBigger' : 'createdAsc';
