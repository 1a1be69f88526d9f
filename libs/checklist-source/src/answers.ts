import type { TagState } from '@team_tovi/kelpa';
import type { Answer } from './daily';
import { text } from './locales';

interface AnswerLook {
  label: string;
  icon: string;
  color: string;
  /** What reviewers read in its place. */
  review: string;
  state: TagState;
  /** Asks the executer for more. */
  question: string;
  /** Heads what the executer wrote. */
  heading: string;
}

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
