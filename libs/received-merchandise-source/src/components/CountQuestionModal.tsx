import { XModal } from '@team_tovi/kelpa';
import type { Answers, CountQuestion } from '../count/judge-count';

type Answer = 'recount' | 'continue' | 'confirm' | 'no,continue';

const solid = (text: string, key: Answer) => ({ type: 'solid' as const, text, key });
const clear = (text: string, key: Answer) => ({ type: 'clear' as const, text, key });

const ACTIONS: Record<Answers, { key: Answer; text: string; type: 'solid' | 'clear' }[]> = {
  0: [solid('Recontar', 'recount'), clear('Continuar', 'continue')],
  2: [solid('Confirmar', 'confirm'), clear('Cancelar', 'no,continue')],
  3: [solid('Recontar', 'recount')],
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
    actions={question && ACTIONS[question.group]}
    onActionClick={(key) => onAnswer(key as Answer)}
  />
);
