import { LoadFailed } from '@mobile/feature-kit';
import { XBox, XSkeleton } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useSales } from '../state/use-sales';

const SKELETON_KEYS = [1, 2, 3];

/** Stands in place of the user's lists: while they load, after a failure, and (`children`) when there are none. */
export function UserListsStatus({ children }: { children?: ReactNode }) {
  const { customListsStatus: success, getCustomLists } = useSales();
  if (success === false) return <LoadFailed onRetry={getCustomLists} retriesOnceOnline />;
  if (success) return children;
  return (
    <XBox gap="m">
      {SKELETON_KEYS.map((key) => (
        <XSkeleton key={key} type="image" size="s" width="xl" />
      ))}
    </XBox>
  );
}
