import { notify, useDraft, useLazyFetch } from '@mobile/feature-kit';
import { useEffect, useMemo, useState } from 'react';
import { createOwnComment } from '../tickets/create-own-comment';
import {
  deliverComment,
  getDraftId,
  getPendingComment,
  NO_COMMENT,
  type PendingComment,
  saveDraft,
  takeConfirmedText,
} from '../tickets/deliver-comment';
import type { ITicketDetail, ITicketEvent } from '../tickets/ticket-records';
import * as tickets from '../tickets/ticket-service';

/**
 * The open ticket with its history, and the comment that the user writes. The way of a comment:
 * 1. While it is typed, it lies on the device as a draft.
 * 2. "Enviar" hands it to `deliverComment`. The field is locked until it is known what became of it.
 * 3. If it failed, the text is back in the field. If it was stored, it stands in the history at once, and the ticket is
 *    refreshed.
 *
 * If the user leaves the page before that, or the app ends, the next opening of the ticket finds the comment that is
 * still on its way, or the draft of one that nobody answered to.
 */
export function useComments(opened: ITicketDetail) {
  const [ticket, setTicket] = useState(opened);
  const { ticketNumber, event: events, userAffectedName } = ticket;
  /** The user's new comments, shown above the history until that has been refreshed. */
  const [added, setAdded] = useState<ITicketEvent[]>([]);
  const [comment, setComment] = useDraft(getDraftId(ticketNumber), NO_COMMENT);
  const [isSending, setSending] = useState(false);

  const refreshTicket = useLazyFetch(async ({ readFrom, isLatest }) => {
    try {
      const latest = await readFrom(tickets).getZDLTicketNumber(ticketNumber);
      if (!isLatest()) return;
      setTicket(latest);
      setAdded([]);
    } catch (error) {
      console.error('Erro ao buscar Tickets:', (error as Error).message);
    }
  });

  /** Steps 2 and 3. */
  const awaitOutcome = async ({ comment: { text }, outcome }: PendingComment) => {
    setSending(true);
    const { comment: unsent, events: history } = await outcome;
    void setComment(unsent);
    setSending(false);
    if (unsent.text) return; // it has failed
    if (history) setTicket((before) => ({ ...before, event: history }));
    else {
      // Only the user whom the ticket affects can comment, so that name is theirs.
      const ownComment = createOwnComment(text, userAffectedName);
      setAdded((before) => [ownComment, ...before]);
    }
    void refreshTicket();
  };

  const resumeComment = () => {
    const pending = getPendingComment(ticketNumber);
    if (pending) void awaitOutcome(pending);
    // The service may have stored an earlier comment although its answer got lost. If the history holds it, and the
    // draft has the same text, the field is emptied, so that the user doesn't send it twice.
    else if (takeConfirmedText(ticketNumber, events) === comment.text) void setComment(NO_COMMENT);
  };

  /** Leaving the page drops the draft, but a comment on its way may still fail, so its draft is kept. */
  const keepPendingDraft = () => {
    const pending = getPendingComment(ticketNumber)?.comment;
    if (pending) void saveDraft(ticketNumber, pending);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, since the page shows one ticket
  useEffect(() => {
    // The ticket was read just before this page opened. It is read again whenever it has grown old.
    refreshTicket.keepFresh();
    resumeComment();
    return keepPendingDraft;
  }, []);

  const sendMensagem = () => {
    // Blanks alone are a message, too.
    if (comment.text) void awaitOutcome(deliverComment(ticketNumber, comment, events));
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
