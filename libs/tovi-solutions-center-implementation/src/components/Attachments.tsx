import { XAccordion, XBox, XCard, XIcon, XText } from '@team_tovi/kelpa';
import { downloadAndOpenFile } from '../tickets/open-attachment';
import type { ITicketAttachment } from '../tickets/ticket-records';
import styles from './Attachments.module.css';

interface AttachmentsProps {
  files: ITicketAttachment[];
  ticketNumber: number;
}

/** More than these are folded away. */
const FIRST = 3;

export function Attachments({ files, ticketNumber }: AttachmentsProps) {
  const card = (file: ITicketAttachment) => (
    <XCard
      key={`${file.filepath} ${file.filename}`}
      border="solid"
      onClick={() => downloadAndOpenFile(ticketNumber, file)}
    >
      <div className={styles.file}>
        <XText fontSize={10} weight="bold" lineClamp={2}>
          {file.filename}
        </XText>
        <XIcon name="download-outline" size="s" />
      </div>
    </XCard>
  );
  return (
    <XBox gap="m">
      <XText weight="bold">Arquivos</XText>
      {files.slice(0, FIRST).map(card)}
      {files.length > FIRST && (
        <XAccordion>
          <XBox gap="m">{files.slice(FIRST).map(card)}</XBox>
        </XAccordion>
      )}
    </XBox>
  );
}
