import type { TagState } from '@team_tovi/kelpa';
import type { Answer, Resolution } from './daily';
import { text } from './locales';

/** Texts stand here, unless the group's list of texts (`text`) has them. */
interface AnswerLook {
  /** For the executer. */
  label: string;
  icon: string;
  color: string;
  /** For reviewers, in place of the label. */
  reviewLabel: string;
  /** The colour of the tag that reviewers see. */
  tagState: TagState;
  /** Above the field in which the executer writes an observation. */
  observationPrompt: string;
  /** Above that observation when reviewers read it. */
  observationHeading: string;
}

/** How each answer is shown to those who give it and those who review it. */
export const ANSWERS: Record<Answer, AnswerLook> = {
  Sim: {
    label: text('YES'),
    icon: 'check-outline',
    color: '#2B994C',
    reviewLabel: 'Conforme',
    tagState: 'success',
    observationPrompt: text('OBSERVATION'),
    observationHeading: 'Observações',
  },
  Não: {
    label: text('NO'),
    icon: 'x-outline',
    color: '#DD4242',
    reviewLabel: 'Não conforme',
    tagState: 'error',
    observationPrompt: 'Você sabe por que a tarefa não foi cumprida?',
    observationHeading: 'Por que a tarefa não foi cumprida?',
  },
  'N/A': {
    label: text('NA'),
    icon: 'minus-outline',
    color: '#D87835',
    reviewLabel: 'N/A',
    tagState: 'info-orange',
    observationPrompt: 'Por que a tarefa não se aplica?',
    observationHeading: 'Por que a tarefa não se aplica?',
  },
};

/** The service keeps a list, of which only the first answer counts, and may have others than these. */
export function answerOf(resolution?: Partial<Resolution>): Answer | undefined {
  const answer = resolution?.answers?.[0];
  return answer && answer in ANSWERS ? answer : undefined;
}
