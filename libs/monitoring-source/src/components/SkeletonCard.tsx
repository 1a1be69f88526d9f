import { XBox, XCard, XSkeleton } from '@team_tovi/kelpa';

export const SkeletonCard = () => (
  <XCard>
    <XBox orientation="horizontal" gap="m" horizontalAlign="between">
      <XSkeleton type="image" size="xs" />
      <XSkeleton type="text" width="m" />
      <XSkeleton type="tag" />
    </XBox>
  </XCard>
);
