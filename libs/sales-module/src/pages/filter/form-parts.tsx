import { XBox, XDivider, XSwitch, XTag, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';

interface SectionProps {
  title: string;
  hasDivider?: boolean;
  children: ReactNode;
}

export const Section = ({ title, hasDivider, children }: SectionProps) => (
  <>
    {hasDivider && <XDivider />}
    <XBox gap="m">
      <XText weight="bold">{title}</XText>
      {children}
    </XBox>
  </>
);

interface SwitchRowProps {
  text: string;
  value: boolean;
  onChange(isOn: boolean): void;
}

export const SwitchRow = ({ text, ...props }: SwitchRowProps) => (
  <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="m">
    <XText>{text}</XText>
    <XSwitch label={text} {...props} />
  </XBox>
);

interface ChipsProps<Item> {
  /** The chip that stands there while nothing is chosen; `false` for none. */
  emptyLabel: string | false;
  items: Item[];
  getLabel(item: Item): string;
  onClose(item: Item): void;
}

/** A chip for each chosen entry. Its cross takes the choice back. */
export function Chips<Item extends string | number>({
  emptyLabel,
  items,
  getLabel,
  onClose,
}: ChipsProps<Item>) {
  if (!items.length && !emptyLabel) return null;
  return (
    <XBox orientation="horizontal" gap="s" wrap>
      {!items.length && emptyLabel && <XTag text={emptyLabel} size="l" />}
      {items.map((item) => (
        <XTag key={item} size="l" text={getLabel(item)} onClose={() => onClose(item)} />
      ))}
    </XBox>
  );
}
