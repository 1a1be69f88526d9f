import { XBox, XCard, XSkeleton } from '@team_tovi/kelpa';

export const Placeholders = ({ count = 5 }) => (
  <XBox gap="m" aria-busy="true">
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <XCard key={index}>
        <XBox orientation="horizontal" gap="m">
          <XSkeleton type="image" size="xs" />
          <XSkeleton type="text" size="l" width="l" />
        </XBox>
      </XCard>
    ))}
  </XBox>
);
