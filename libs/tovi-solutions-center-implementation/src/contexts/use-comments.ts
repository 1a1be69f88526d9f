import { askOnce, formDrafts, latest, notify, useDraft } from '@mobile/feature-kit';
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

/** The history of the open ticket, and the user's own word in it. */
export function useComments({ ticketNumber, event, userAffectedName }: ITicketDetail) {
  const [events, setEvents] = useState<ITicketEvent[]>(event);
  /** Stands there until the history has been read anew. */
  const [added, setAdded] = useState<ITicketEvent[]>([]);
  const [comment, setComment] = useDraft(commentDraft(ticketNumber), NO_COMMENT);
  const [isSending, setSending] = useState(false);

  const [readAnew] = useState(() =>
    latest(async (isNewest) => {
      try {
        const { event: now } = await askOnce({ because: 'The page renews its ticket' }, (from) =>
          from(tickets).getZDLTicketNumber(ticketNumber),
        );
        if (!isNewest()) return;
        setEvents(now);
        setAdded([]);
      } catch (error) {
        console.error('Erro ao buscar Tickets:', (error as Error).message);
      }
    }),
  );

  const follow = async ({ comment: { text }, outcome }: Delivery) => {
    setSending(true);
    const { comment: left, events: now } = await outcome;
    void setComment(left);
    setSending(false);
    if (now) setEvents(now);
    else if (!left.text) {
      const own = ownComment(text, userAffectedName);
      setAdded((before) => [own, ...before]);
      void readAnew();
    }
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the page shows one ticket, and this is what it finds
  useEffect(() => {
    const earlier = commentUnderWay(ticketNumber);
    if (earlier) void follow(earlier);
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
    events: useMemo(() => [...added, ...events], [added, events]),
    message: comment.text,
    setMessage: (text: string) => void setComment({ text }),
    isSending,
    sendMensagem,
  };
}
