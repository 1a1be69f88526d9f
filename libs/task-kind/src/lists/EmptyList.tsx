import { XBody } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { NothingPending } from './NothingPending';

interface EmptyListProps {
  isLoading?: boolean;
  children?: ReactNode;
}

/** That nothing is left to do is said once it is known. */
export const EmptyList = ({ isLoading, children = <NothingPending /> }: EmptyListProps) =>
  isLoading ? <XBody skeleton /> : children;
