import type { IStore } from '@mobile/ondra-br-common-components';
import { canChangePrice, hasStockAndLabelTasks } from '@mobile/task-kind';

/** The task that follows from a no: stock adjustment, restocking, label, price change. */
export type FollowUpCode = 'ae' | 'rg' | 'ee' | 'sap';

/** The answers about the shelf, as the page's address has them: `?ae=false&rg=true`. */
export type ShelfAnswers = URLSearchParams;

interface Question {
  /** Its answer stands in the address under this name. */
  code: FollowUpCode;
  label: string;
  /** What a no leads to. */
  followUpText: string;
  isOffered?(): boolean;
}

const QUESTIONS: Question[] = [
  { code: 'ae', label: 'O estoque está correto? *', followUpText: 'Ajuste de Estoque' },
  { code: 'rg', label: 'O item está na gôndola? *', followUpText: 'Reabastecimento de Gôndola' },
  { code: 'ee', label: 'A etiqueta está correta? *', followUpText: 'Emissão de Etiqueta' },
  {
    code: 'sap',
    label: 'O preço está correto/adequado? *',
    followUpText:
      'Solicitação de alteração de preço (será redirecionado para a criação na ferramenta).',
    isOffered: canChangePrice,
  },
];

/** The order of the follow-ups in the dialog that closes the task. */
const DIALOG_ORDER: FollowUpCode[] = ['ae', 'ee', 'rg', 'sap'];

/** A build without the form for a new price doesn't ask about the price. */
export const getQuestions = (): Question[] =>
  QUESTIONS.filter(({ isOffered }) => isOffered?.() ?? true);

/** Undefined while the question is open. */
export function getAnswer(answers: ShelfAnswers, code: FollowUpCode): boolean | undefined {
  const text = answers.get(code);
  return text === 'true' ? true : text === 'false' ? false : undefined;
}

/** A second tap on an answer takes it back. */
export function withToggledAnswer(
  answers: ShelfAnswers,
  code: FollowUpCode,
  answer: boolean,
): ShelfAnswers {
  const next = new URLSearchParams(answers);
  if (getAnswer(answers, code) === answer) next.delete(code);
  else next.set(code, String(answer));
  return next;
}

/** One for each "Não". */
export const getFollowUps = (answers: ShelfAnswers): FollowUpCode[] =>
  DIALOG_ORDER.filter(
    (code) =>
      getAnswer(answers, code) === false &&
      getQuestions().some((question) => question.code === code),
  );

/**
 * The follow-ups that become a task in this store. In some stores labels are changed by hand; stock adjustments can
 * follow in all.
 */
export const filterRaisable = (
  store: Pick<IStore, 'format_id'> | undefined,
  followUps: FollowUpCode[],
): FollowUpCode[] => followUps.filter((code) => code !== 'ee' || hasStockAndLabelTasks(store));

export const getFollowUpText = (code: FollowUpCode): string =>
  QUESTIONS.find((question) => question.code === code)?.followUpText ?? '';
