import { XModal } from '@team_tovi/kelpa';
import type { CountQuestion, OfferedAnswers } from '../count/judge-count';
import { _translate } from '../texts';

/** "continue" and "confirm" record the count; "no,continue" is "Cancelar", and records nothing. */
type Answer = 'recount' | 'continue' | 'confirm' | 'no,continue';

const CANCEL = _translate('DESELECT');

const solid = (text: string, key: Answer) => ({ type: 'solid' as const, text, key });
const clear = (text: string, key: Answer) => ({ type: 'clear' as const, text, key });

const ACTIONS: Record<OfferedAnswers, { key: Answer; text: string; type: 'solid' | 'clear' }[]> = {
  'recount or continue': [solid('Recontar', 'recount'), clear(_translate('CONTINUE'), 'continue')],
  'confirm or cancel': [solid('Confirmar', 'confirm'), clear(CANCEL, 'no,continue')],
  recount: [solid('Recontar', 'recount')],
};

interface CountQuestionModalProps {
  question?: CountQuestion;
  onAnswer(answer: Answer): void;
}

/** Says how a count differs from what was expected, and asks how to go on. */
export const CountQuestionModal = ({ question, onAnswer }: CountQuestionModalProps) => (
  <XModal
    visible={question !== undefined}
    size="auto"
    icon="alert-outline"
    title={question?.title}
    subtitle={question?.subtitle}
    closable={false}
    actions={question && ACTIONS[question.offeredAnswers]}
    onActionClick={(key) => onAnswer(key as Answer)}
  />
);
