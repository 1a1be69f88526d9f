import { XBox, XSkeleton, XText } from '@team_tovi/kelpa';

/** Stands where the answers or checklists will be that are being loaded. */
export const PleaseWait = () => (
  <XBox gap="m">
    <XText color="dim">Por favor aguarde...</XText>
    <XSkeleton type="image" size="xl" width="xl" />
    <XSkeleton type="image" size="xl" width="xl" />
  </XBox>
);
