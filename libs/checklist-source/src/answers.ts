import type { TagState } from '@team_tovi/kelpa';
import type { Answer } from './daily';
import { text } from './locales';

interface AnswerLook {
  /** What the executer reads. */
  label: string;
  icon: string;
  color: string;
  /** What reviewers read in place of the label. */
  review: string;
  state: TagState;
  /** Above the field in which the executer writes an observation. */
  question: string;
  /** Above that observation when reviewers read it. */
  heading: string;
}

/** How each answer to an activity is shown to those who give it and to those who review it. */
export const ANSWERS: Record<Answer, AnswerLook> = {
  Sim: {
    label: text('YES'),
    icon: 'check-outline',
    color: '#2B994C',
    review: 'Conforme',
    state: 'success',
    question: text('OBSERVATION'),
    heading: 'Observações',
  },
  Não: {
    label: text('NO'),
    icon: 'x-outline',
    color: '#DD4242',
    review: 'Não conforme',
    state: 'error',
    question: 'Você sabe por que a tarefa não foi cumprida?',
    heading: 'Por que a tarefa não foi cumprida?',
  },
  'N/A': {
    label: text('NA'),
    icon: 'minus-outline',
    color: '#D87835',
    review: 'N/A',
    state: 'info-orange',
    question: 'Por que a tarefa não se aplica?',
    heading: 'Por que a tarefa não se aplica?',
  },
};
