import { XBox, XCard, XIcon, XImage, XText } from '@team_tovi/kelpa';
import styles from './ToolsButton.module.css';

interface Props {
  title: string;
  description?: string;
  src: string;
  onClick(): void;
}

/** A card with a picture, for a group of tools. */
export function ToolsButton({ title, description, src, onClick }: Props) {
  return (
    <XCard onClick={onClick}>
      <XBox orientation="horizontal" gap="m">
        <XImage src={src} rounded="s" className={styles.picture} />
        <XBox className={styles.texts}>
          <XText fontSize={10} weight="bold" lineHeight="title">
            {title}
          </XText>
          <XText fontSize={12} weight="lighter" color="dim">
            {description}
          </XText>
        </XBox>
        <XIcon name="chevron-right-outline" size="s" color="dim" />
      </XBox>
    </XCard>
  );
}
