import { XBody } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useTaskAE } from '../contexts/StockAdjustProvider';

/** That nothing is left to do is said once it is known. */
export const EmptyList = ({ children }: { children: ReactNode }) =>
  useTaskAE().isLoading ? <XBody skeleton /> : children;
