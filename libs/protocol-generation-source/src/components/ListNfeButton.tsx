import { XBox, XDivider, XIcon, XTagState, XText, XVSpace } from '@team_tovi/kelpa';

interface ListNfeButtonProps {
  nfe?: string;
  serie?: string;
  /** Until known, the row shows "-". */
  protocol?: string;
  state?: string;
}

/** Despite the arrow, a tap does nothing: there is no page for a single invoice. */
export const ListNfeButton = ({ nfe, serie, protocol = '-', state }: ListNfeButtonProps) => (
  <>
    <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center">
      <div>
        <Line label="Nota">{nfe}</Line>
        <Line label="Serie">{serie}</Line>
        <Line label="Protocolo">{protocol}</Line>
        {state && (
          <>
            <XVSpace size="xs" />
            <XTagState text={state} state="info-orange" />
          </>
        )}
      </div>
      <XIcon name="chevron-right-outline" size="s" color="dim" />
    </XBox>
    <XVSpace size="s" />
    <XDivider />
  </>
);

const Line = ({ label, children }: { label: string; children?: string }) => (
  <XText style={{ display: 'block' }}>
    <XText color="dim">{label}</XText> {children}
  </XText>
);
