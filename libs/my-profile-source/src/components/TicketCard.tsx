import { LabelledValue } from '@mobile/feature-kit';
import type { IVeq } from '@mobile/ondra-br-common-components';
import { XBox, XCard, XDivider, XIcon, XTag, XText } from '@team_tovi/kelpa';
import { getStatus, STATUS_COLORS, statusText } from '../tickets/get-status';
import { openingDate } from '../tickets/opening-date';
import styles from './TicketCard.module.css';

/** A ticket for a request ("VEQ") in the list. */
export function TicketCard({ ticket, onOpen }: { ticket: IVeq; onOpen(): void }) {
  /** One of four, for the tag. Below stand the ticket system's own words. */
  const statusGroup = getStatus(ticket.status);
  return (
    <XCard border="shadow">
      <XBox gap="s">
        <div className={styles.top}>
          <div>
            <XText weight="bold">VEQ - {ticket.numTicket}</XText>
            <XText fontSize={11} color="medium" lineClamp={3}>
              {ticket.aplicacao}
            </XText>
          </div>
          <XTag text={statusGroup} color={STATUS_COLORS[statusGroup]} className={styles.status} />
        </div>
        <LabelledValue label="Criado em">{openingDate(ticket.dtAbertura)}</LabelledValue>
        <LabelledValue label="Status">{statusText(ticket.status)}</LabelledValue>
        <XDivider />
        <button type="button" className={styles.more} onClick={onOpen}>
          Ver mais
          <XIcon name="chevron-right-outline" size="s" />
        </button>
      </XBox>
    </XCard>
  );
}
