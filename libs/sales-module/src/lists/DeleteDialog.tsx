import { XBox, XButton, XText } from '@team_tovi/kelpa';

interface DeleteDialogProps {
  desc: string;
  onConfirm(): void;
  onCancel(): void;
}

/** The content of a dialog that confirms before products are taken out of a list. */
export const DeleteDialog = ({ desc, onConfirm, onCancel }: DeleteDialogProps) => (
  <XBox gap="m">
    <XText weight="bold">{desc}</XText>
    <XButton type="solid" size="xl" text="Sim, excluir" onClick={onConfirm} />
    <XButton type="clear" size="xl" text="Cancelar" onClick={onCancel} />
  </XBox>
);
