import { notify } from '@mobile/feature-kit';
import { useRef, useState } from 'react';
import { plainText } from '../tickets/markup';
import { holdsComment } from '../tickets/stored-comment';
import type { ITicketDetail, ITicketEvent } from '../tickets/ticket-records';
import { getZDLTicketNumber, sendComment, Unanswered } from '../tickets/ticket-service';

/** The ticket as it is now; nothing when it can't be read. */
const readAgain = (number: number) => getZDLTicketNumber(number).catch(() => undefined);

/** The history of the open ticket, and the user's own word in it. */
export function useComments({ ticketNumber = 0, event }: ITicketDetail) {
  const [events, setEvents] = useState<ITicketEvent[]>(event);
  const [message, setMessage] = useState('');
  const [isSending, setSending] = useState(false);
  /** A comment that was never answered: the service may have it. */
  const unsure = useRef<string>(undefined);

  const findLost = async (): Promise<ITicketDetail | undefined> => {
    const ticket = await readAgain(ticketNumber);
    return ticket && holdsComment(ticket.event, message, events, plainText) ? ticket : undefined;
  };

  /** The ticket with the comment in it, as far as it can be read. */
  const deliver = async (): Promise<ITicketDetail | undefined> => {
    const found = unsure.current === message && (await findLost());
    if (found) return found;
    try {
      await sendComment(message, ticketNumber);
      return await readAgain(ticketNumber);
    } catch (error) {
      if (!(error instanceof Unanswered)) throw error;
      const arrived = await findLost();
      if (arrived) return arrived;
      unsure.current = message;
      throw error;
    }
  };

  const sendMensagem = async () => {
    if (!message) {
      notify('warning', 'É necessário informar uma mensagem para enviar.');
      return;
    }
    setSending(true);
    try {
      const ticket = await deliver();
      if (ticket) setEvents(ticket.event);
      setMessage('');
      notify('success', 'Comentário adicionado com sucesso');
    } catch (error) {
      console.error('Erro ao adicionar comentário:', (error as Error).message);
      notify('error', 'Erro ao adicionar comentário');
    } finally {
      setSending(false);
    }
  };

  return { events, message, setMessage, isSending, sendMensagem };
}
