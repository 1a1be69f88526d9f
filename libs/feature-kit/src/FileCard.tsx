import { XBox, XCard, XIcon, XText } from '@team_tovi/kelpa';
import { useRef, useState } from 'react';
import { rememberPage } from './use-leave-page';

interface FileCardProps {
  name: string;
  /** The text that the card shows while the file is fetched. */
  waiting: string;
  /** Fetches the file and shows it, if the user is still on the page by then. */
  open(isStillHere: () => boolean): Promise<void>;
  border?: 'solid';
}

/** A file that can be opened. The page stays usable while a large one is fetched. */
export function FileCard({ name, waiting, open, border }: FileCardProps) {
  const [isComing, setIsComing] = useState(false);
  /** As `isComing`, but known at once: a second tap may come before the card is drawn again. */
  const isAsked = useRef(false);
  async function ask() {
    if (isAsked.current) return;
    isAsked.current = true;
    setIsComing(true);
    await open(rememberPage()).finally(() => {
      isAsked.current = false;
      setIsComing(false);
    });
  }
  return (
    <XCard border={border} onClick={() => void ask()}>
      <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="m">
        <XText fontSize={10} weight="bold" lineClamp={2}>
          {name}
        </XText>
        {isComing ? (
          <XText fontSize={11} color="dim" style={{ flex: 'none' }}>
            {waiting}
          </XText>
        ) : (
          <XIcon name="download-outline" size="s" />
        )}
      </XBox>
    </XCard>
  );
}
