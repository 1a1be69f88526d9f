import { XTagState } from '@team_tovi/kelpa';
import { ANSWERS } from '../../answers';
import type { Answer } from '../../daily';

/** An answer in the words of reviewers. Their lists hold none but the known ones: any other would be shown as a yes. */
export function AnswerTag({ answer }: { answer?: Answer }) {
  const { reviewLabel, state } = (answer && ANSWERS[answer]) ?? ANSWERS.Sim;
  return <XTagState type="solid" text={reviewLabel} state={state} style={{ flex: 'none' }} />;
}
