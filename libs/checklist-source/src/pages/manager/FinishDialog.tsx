import { useDraft, useLeavePage, writeOnce } from '@mobile/feature-kit';
import { XFormItem, XModal, XTextArea } from '@team_tovi/kelpa';
import { useState } from 'react';
import DailyClient from '../../clients/daily-client';
import { useChecklist } from '../../contexts/use-checklist';
import type { Daily } from '../../daily';
import { showSnack } from '../../show-snack';

const MAX_CONCLUSION_LENGTH = 200;

interface Props {
  checklist: Daily;
  onClose(): void;
}

/** Asks for a comment, ends the revision with it, and leads one page back. */
export function FinishDialog({ checklist, onClose }: Props) {
  const { _id, type, store } = checklist;
  const { handleAnalytics } = useChecklist();
  const id = { storeId: store, subject: _id, form: 'conclusion' };
  const [conclusion, setConclusion] = useDraft(id, '');
  const [isSending, setIsSending] = useState(false);
  const leave = useLeavePage();

  function close() {
    setConclusion('');
    onClose();
  }
  async function finishRevision() {
    setIsSending(true);
    // Another manager may have ended the revision with a comment, which an empty one would replace.
    const end = { state: 'FINISHED', ...(conclusion && { conclusion }) } as const;
    const hasEnded = await writeOnce(
      { because: 'A checklist can be ended twice, and the later comment counts' },
      (writeTo) => writeTo(DailyClient).update(_id, end), // false if the service hasn't taken it
    );
    if (hasEnded) {
      handleAnalytics(`CHECKLIST_${type}_REVISION_COMPLET`);
      leave();
      close();
    } else {
      setIsSending(false);
      showSnack('error', 'Falha ao tentar finalizar checklist, tente novamente mais tarde!');
    }
  }
  return (
    <XModal
      visible
      // Until the end is sent, the page behind still shows the revision as open. A user who closed the dialog would end
      // it again, without the comment.
      closable={!isSending}
      title="Quer terminar a revisão?"
      actions={[{ key: 'finish-button', text: 'Terminar', type: 'solid', disabled: isSending }]}
      onActionClick={finishRevision}
      onClose={close}
    >
      <XFormItem label="Escreva um comentario (opcional)">
        <XTextArea
          value={conclusion}
          maxLength={MAX_CONCLUSION_LENGTH}
          onChange={(event) => setConclusion(event.target.value)}
        />
      </XFormItem>
    </XModal>
  );
}
