import { XBox, XDivider, XSwitch, XText } from '@team_tovi/kelpa';

interface RecountSwitchProps {
  value?: boolean;
  onChange(on: boolean): void;
}

/** Beside the switch, and its name for screen readers. */
const LABEL = 'Recontar itens (opcional)';

/** Lets the reviewer count, too. */
export const RecountSwitch = ({ value, onChange }: RecountSwitchProps) => (
  <>
    <XDivider />
    <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
      <XText weight="bold">{LABEL}</XText>
      <XSwitch label={LABEL} value={value} onChange={onChange} />
    </XBox>
  </>
);
