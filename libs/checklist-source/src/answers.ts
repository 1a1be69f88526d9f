import type { TagState } from '@team_tovi/kelpa';
import type { Answer } from './daily';

interface AnswerLook {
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
    icon: 'check-outline',
    color: '#2B994C',
    review: 'Conforme',
    state: 'success',
    question: 'Você tem alguma observação?',
    heading: 'Observações',
  },
  Não: {
    icon: 'x-outline',
    color: '#DD4242',
    review: 'Não conforme',
    state: 'error',
    question: 'Você sabe por que a tarefa não foi cumprida?',
    heading: 'Por que a tarefa não foi cumprida?',
  },
  'N/A': {
    icon: 'minus-outline',
    color: '#D87835',
    review: 'N/A',
    state: 'info-orange',
    question: 'Por que a tarefa não se aplica?',
    heading: 'Por que a tarefa não se aplica?',
  },
};
