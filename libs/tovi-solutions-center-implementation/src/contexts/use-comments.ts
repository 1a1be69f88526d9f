import { formDrafts, notify, useDraft } from '@mobile/feature-kit';
import { useEffect, useState } from 'react';
import {
  commentDraft,
  commentUnderWay,
  deliverComment,
  NO_COMMENT,
  settleComment,
} from '../tickets/deliver-comment';
import type { ITicketDetail, ITicketEvent } from '../tickets/ticket-records';

/** The history of the open ticket, and the user's own word in it. */
export function useComments({ ticketNumber, event }: ITicketDetail) {
  const [events, setEvents] = useState<ITicketEvent[]>(event);
  const [comment, setComment] = useDraft(commentDraft(ticketNumber), NO_COMMENT);
  const [isSending, setSending] = useState(false);

  const follow = async (outcome: ReturnType<typeof deliverComment>) => {
    setSending(true);
    const { comment: left, events: now } = await outcome;
    if (now) setEvents(now);
    void setComment(left);
    setSending(false);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the page shows one ticket, and this is what it finds
  useEffect(() => {
    const earlier = commentUnderWay(ticketNumber);
    if (earlier) void follow(earlier.outcome);
    // The app ended before the answer came, or nobody gave one.
    else if (settleComment(ticketNumber, event) === comment.text) void setComment(NO_COMMENT);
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
    events,
    message: comment.text,
    setMessage: (text: string) => void setComment({ text }),
    isSending,
    sendMensagem,
  };
}
