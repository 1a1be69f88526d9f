import { XBox, XSkeleton, XText } from '@team_tovi/kelpa';

/** In place of answers or checklists that are loading. */
export const PleaseWait = () => (
  <XBox gap="m">
    <XText color="dim">Por favor aguarde...</XText>
    <XSkeleton type="image" size="xl" width="xl" />
    <XSkeleton type="image" size="xl" width="xl" />
  </XBox>
);
