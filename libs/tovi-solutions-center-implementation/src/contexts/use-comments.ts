import { formDrafts, notify, useDraft } from '@mobile/feature-kit';
import { useEffect, useState } from 'react';
import {
  commentDraft,
  commentUnderWay,
  deliverComment,
  NO_COMMENT,
} from '../tickets/deliver-comment';
import { plainText } from '../tickets/markup';
import { holdsComment, newestOf } from '../tickets/stored-comment';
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
    const { text, sentAfter } = comment;
    const earlier = commentUnderWay(ticketNumber);
    if (earlier) void follow(earlier.outcome);
    // The app ended before the answer came.
    else if (sentAfter !== undefined && holdsComment(event, text, sentAfter, plainText)) {
      void setComment(NO_COMMENT);
    }
    return () => {
      // Who leaves gives up what they typed, but not what they have sent: it may come back.
      const sent = commentUnderWay(ticketNumber)?.comment;
      if (sent) void formDrafts.keep(commentDraft(ticketNumber), sent, NO_COMMENT);
    };
  }, []);

  const sendMensagem = () => {
    const { text, sentAfter = newestOf(events) } = comment;
    if (text) void follow(deliverComment(ticketNumber, { text, sentAfter }));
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
