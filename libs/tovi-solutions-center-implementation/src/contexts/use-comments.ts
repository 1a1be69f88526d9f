import { deliverOnce, notify } from '@mobile/feature-kit';
import { useState } from 'react';
import { plainText } from '../tickets/markup';
import { holdsComment } from '../tickets/stored-comment';
import type { ITicketDetail, ITicketEvent } from '../tickets/ticket-records';
import { getZDLTicketNumber, sendComment } from '../tickets/ticket-service';

/** The history of the open ticket, and the user's own word in it. */
export function useComments({ ticketNumber = 0, event }: ITicketDetail) {
  const [events, setEvents] = useState<ITicketEvent[]>(event);
  const [message, setMessage] = useState('');
  const [isSending, setSending] = useState(false);
  const [deliver] = useState(deliverOnce);

  /** The history with the comment in it; as it was before where the ticket can't be read. */
  const send = () =>
    deliver({
      key: message,
      async send() {
        await sendComment(message, ticketNumber);
        return getZDLTicketNumber(ticketNumber).then(
          (ticket) => ticket.event,
          () => events,
        );
      },
      async find() {
        const { event: now } = await getZDLTicketNumber(ticketNumber);
        return holdsComment(now, message, events, plainText) ? now : undefined;
      },
    });

  const sendMensagem = async () => {
    if (!message) {
      notify('warning', 'É necessário informar uma mensagem para enviar.');
      return;
    }
    setSending(true);
    try {
      setEvents(await send());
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
