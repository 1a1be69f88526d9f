import { XBox, XCard, XIcon, XText } from '@team_tovi/kelpa';

interface FileCardProps {
  name: string;
  open(): Promise<void>;
  border?: 'solid';
}

export const FileCard = ({ name, open, border }: FileCardProps) => (
  <XCard border={border} onClick={() => void open()}>
    <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="m">
      <XText fontSize={10} weight="bold" lineClamp={2}>
        {name}
      </XText>
      <XIcon name="download-outline" size="s" />
    </XBox>
  </XCard>
);
