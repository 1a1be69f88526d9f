import { formDrafts, notify, useDraft, useLookUp } from '@mobile/feature-kit';
import { useEffect, useMemo, useState } from 'react';
import {
  commentDraft,
  commentUnderWay,
  type Delivery,
  deliverComment,
  NO_COMMENT,
  settleComment,
} from '../tickets/deliver-comment';
import { ownComment } from '../tickets/own-comment';
import type { ITicketDetail, ITicketEvent } from '../tickets/ticket-records';
import * as tickets from '../tickets/ticket-service';

/** The open ticket as it is by now, with its history, and the user's own word in it. */
export function useComments(opened: ITicketDetail) {
  const [ticket, setTicket] = useState(opened);
  const { ticketNumber, event: events, userAffectedName } = ticket;
  /** Stands there until the history has been read anew. */
  const [added, setAdded] = useState<ITicketEvent[]>([]);
  const [comment, setComment] = useDraft(commentDraft(ticketNumber), NO_COMMENT);
  const [isSending, setSending] = useState(false);

  const readAnew = useLookUp(async ({ from, isNewest }) => {
    try {
      const now = await from(tickets).getZDLTicketNumber(ticketNumber);
      if (!isNewest()) return;
      setTicket(now);
      setAdded([]);
    } catch (error) {
      console.error('Erro ao buscar Tickets:', (error as Error).message);
    }
  });

  const follow = async ({ comment: { text }, outcome }: Delivery) => {
    setSending(true);
    const { comment: left, events: now } = await outcome;
    void setComment(left);
    setSending(false);
    if (left.text) return;
    if (now) setTicket((before) => ({ ...before, event: now }));
    else {
      const own = ownComment(text, userAffectedName);
      setAdded((before) => [own, ...before]);
    }
    void readAnew();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the page shows one ticket, and this is what it finds
  useEffect(() => {
    readAnew.follow();
    const earlier = commentUnderWay(ticketNumber);
    if (earlier) void follow(earlier);
    // The app ended before the answer came, or nobody gave one.
    else if (settleComment(ticketNumber, events) === comment.text) void setComment(NO_COMMENT);
    return () => {
      // Who leaves gives up what they typed, but not what they have sent: it may come back.
      const sent = commentUnderWay(ticketNumber)?.comment;
      if (sent) void formDrafts.keep(commentDraft(ticketNumber), sent, NO_COMMENT);
    };
  }, []);

  const sendMensagem = () => {
    if (comment.text) void follow(deliverComment(ticketNumber, comment, events));
    else notify('warning', 'É necessário informar uma mensagem para enviar.');
  };

  return {
    ticket,
    events: useMemo(() => [...added, ...events], [added, events]),
    message: comment.text,
    setMessage: (text: string) => void setComment({ text }),
    isSending,
    sendMensagem,
  };
}
