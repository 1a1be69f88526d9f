import { FileCard } from '@mobile/feature-kit';
import { XAccordion, XBox, XText } from '@team_tovi/kelpa';
import { downloadAndOpenFile } from '../tickets/open-attachment';
import type { ITicketAttachment } from '../tickets/ticket-records';

interface AttachmentsProps {
  files: ITicketAttachment[];
  ticketNumber: number;
}

const MAX_UNFOLDED = 3;

export function Attachments({ files, ticketNumber }: AttachmentsProps) {
  const card = (file: ITicketAttachment) => (
    <FileCard
      key={`${file.filepath} ${file.filename}`}
      name={file.filename ?? ''}
      border="solid"
      open={() => downloadAndOpenFile(ticketNumber, file)}
    />
  );
  return (
    <XBox gap="m">
      <XText weight="bold">Arquivos</XText>
      {files.slice(0, MAX_UNFOLDED).map(card)}
      {files.length > MAX_UNFOLDED && (
        <XAccordion>
          <XBox gap="m">{files.slice(MAX_UNFOLDED).map(card)}</XBox>
        </XAccordion>
      )}
    </XBox>
  );
}
