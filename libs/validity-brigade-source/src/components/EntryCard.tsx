import { XBox, XButtonIcon, XCard, XText } from '@team_tovi/kelpa';

interface EntryCardProps {
  title: string;
  facts: { label: string; value: string }[];
  remove(): void;
}

/** One expiry date of a product. */
export const EntryCard = ({ title, facts, remove }: EntryCardProps) => (
  <XCard>
    <XBox gap="s">
      <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="m">
        <XText weight="bold">{title}</XText>
        <XButtonIcon icon="trash-outline" label="Remover" onClick={remove} />
      </XBox>
      {facts.map(({ label, value }) => (
        <XBox key={label} orientation="horizontal" horizontalAlign="between" gap="m">
          <XText fontSize={11} color="dim">
            {label}
          </XText>
          <XText fontSize={11} weight="bold" textAlign="right">
            {value}
          </XText>
        </XBox>
      ))}
    </XBox>
  </XCard>
);
